/*
 * Lists candidates by success rate and reports the chosen one. A choice goes to the caller's
 * handler as a PositionVO, then the dialog closes; closing it otherwise calls no handler here.
 */
import { TalentAppointmentDispatchDialogUI } from '@gen/ui/building/TalentAppointmentDispatchDialogUI';
import { eOpenRefId } from '@/data/constants';
import { fitDialog } from '@/game/view/common/fitDialog';
import { BaseMediator } from '@/qj/window/BaseMediator';
import type { DispatchCandidate } from './item/TalentAppointmentDispatchItem';
import { PositionVO } from './PositionVO';

type Args = [candidates: DispatchCandidate[], handler?: (chosen: PositionVO) => void];

/**
 * Takes numbers and texts alike: 85 and "85%" both give 85, since parsing stops at the first
 * foreign character.
 */
const rate = ({ successRate }: DispatchCandidate) => Number.parseFloat(String(successRate));

/** Asks whom to send. The best come first. */
export class TalentAppointmentDispatchDialog extends BaseMediator<TalentAppointmentDispatchDialogUI, Args> {
  static readonly NAME = 'TalentAppointmentDispatchDialog';
  static readonly fnId = eOpenRefId.industry;

  init() {
    this.toDialog();
    this.setViewComponent(new TalentAppointmentDispatchDialogUI());
  }

  override onInitUI() {
    const { listTalent, boxEmpty } = this.ui;
    const [candidates, handler] = this.getArgs();
    // Sorts the caller's array in place. The index in onSelect therefore points at the same
    // candidate in `candidates` as in the list.
    listTalent.array = candidates.sort((a, b) => rate(b) - rate(a));
    boxEmpty.visible = !candidates.length;
    fitDialog(this.ui, listTalent);
    listTalent.onSelect = index => {
      handler?.(new PositionVO(candidates[index]!.talentRefId));
      this.onBtnClose();
    };
  }
}
