/** The city and the places behind it, as `tabIndex` of `MainCityView`. */
export enum CityPage {
  city,
  street,
  home,
}
