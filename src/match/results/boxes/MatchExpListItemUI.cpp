/*
 * Fills one row of the experience list: the card, its trainings so far, the share gained in the
 * match and whether it can train now.
 */
#include "match/results/boxes/MatchExpListItemUI.h"

#include "cards/PlayerBase.h"
#include "cards/club/MyClubInfo.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/pictures/CardImages.h"
#include "ui/style/ColorUnit.h"
#include "ui/style/UISprite.h"
#include "ui/widgets/cards/UnitPlayerUI.h"

COMPONENT(MatchExpListItemUI)

void MatchExpListItemUI::Apply(int index, const Match::GameReward::EXP& gain, PlayerPosition position) {
    // The card must be present, which MatchExpBoxUI::Listed ensures, but its club info may be
    // missing.
    auto& club = gain.pBase->myClubInfo;
    int trainings = club ? club->training.count : 0;
    // Rows alternate between two colours, with even indexes taking Custom0.
    sprite_BG->SetColorOption(index % 2 ? ColorUnit::State::Custom1 : ColorUnit::State::Custom0);
    uiPlayer->Apply(gain.pBase);
    uiPlayer->SetPlayerMainPosition(position, true);
    Manage::Utility::SetTagImage(image_Kind, gain.cardKind);
    // No trainings show as a dash, three as +3.
    UIUtil::SetText(text_TrainingCount, trainings < 1 ? "-" : "+{0}", trainings);
    UIUtil::SetText(text_AddEXP, "+{0:f2}%", gain.addExpPer());
    // Both sliders run from 0 to the same maximum, so the distance between them is the gain.
    UIUtil::SetSlider(slider_Curr, float(gain.totalExp), 0, float(gain.maxExp()));
    UIUtil::SetSlider(slider_Prev, float(gain.prevExp()), 0, float(gain.maxExp()));
    UIUtil::SetActive(go_Training, club && club->isAbleTraining());
}
