/*
 * Shows a batter's fielding positions and speed, or a pitcher's roles and pitches. Apply picks the
 * half that fits the card, and without a card hides both. For a pitcher each place in the list
 * gets one pitch, and choosing one sends its stat back to OnClickPitch, which fills the detail
 * area. The first pitch is chosen by code, so that area belongs to the new card from the start.
 */
#include "cardviews/detail/PlayerDetailStat_PositionUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/PlayerUtility.h"
#include "presentation/sound/AppSound.h"
#include "runtime/asset/Atlas.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/PitchColor.h"
#include "ui/widgets/cards/PitchGrade.h"
#include "ui/widgets/cards/UnitPosStatUI.h"
#include "ui/widgets/cards/UnitStatSliderUI.h"

COMPONENT(PlayerDetailStat_PitchUI)
COMPONENT(PlayerDetailStat_PositionUI)

void PlayerDetailStat_PitchUI::Apply(const PlayerPitchStat& pitch) {
    stat = pitch;
    SetActive(pitch.isValid());
    if (!pitch.isValid()) return;
    auto grade = Match::MatchUtility::GetPitchGrade(*UIUtil::GetAtlas("InGame"), pitch.average());
    UIUtil::SetImage(image_Grade, grade.sprite);
    UIUtil::SetText(text_Name, Manage::Utility::GetPitchTypeString(pitch.pitchTID));
    UIUtil::SetColor(image_Trail, PitchColor(pitch.pitchTID));
}

void PlayerDetailStat_PitchUI::Choose() {
    // SetOn may call OnClickToggle, which would play the sound and report the pitch. The flag
    // silences that, and the report below goes out exactly once, even if the toggle was already
    // on.
    isQuiet = true;
    toggle->SetOn(true);
    isQuiet = false;
    onClickToggle(stat);
}

void PlayerDetailStat_PitchUI::OnClickToggle(bool isOn) {
    if (!isOn || isQuiet) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    onClickToggle(stat);
}

void PlayerDetailStat_PositionUI::Apply(const Shared<PlayerBase>& card) {
    UIUtil::SetActive(go_Pitcher, card && card->isPitcher());
    UIUtil::SetActive(go_Batter, card && !card->isPitcher());
    if (card) card->isPitcher() ? ShowPitcher(card) : ShowBatter(card);
}

void PlayerDetailStat_PositionUI::ShowBatter(const Shared<PlayerBase>& card) {
    uiFieldStat->Apply(card);
    uiSpeed->Apply(card, PlayerDetailStat::R_Speed);
    UIUtil::SetText(text_MainPosition, Manage::Utility::GetPositionName(card->mainPosition()));

    // Searches the position entries for the one whose posType is the card's main position. The
    // marker moves onto that entry's object; if the field has no such entry, the marker is hidden
    // and own must not be read.
    auto own = std::ranges::find(uiFieldStat->stats(), card->mainPosition(), &UnitS::PosStat::posType);
    bool isOnField = own != uiFieldStat->stats().end();
    UIUtil::SetActive(go_MainPosition, isOnField);
    if (isOnField) go_MainPosition->rect()->SetPosition(own->go_This->rect()->Position());
}

void PlayerDetailStat_PositionUI::ShowPitcher(const Shared<PlayerBase>& card) {
    uiRoleStat->Apply(card);
    for (size_t i = 0; i < uiPitches.size(); ++i) {
        // Bound before Choose below, which reports through this callback at once. Assigning
        // replaces the handler of the card before, so a click is not reported twice.
        uiPitches[i]->onClickToggle = Bind(this, &PlayerDetailStat_PositionUI::OnClickPitch);
        uiPitches[i]->Apply(card->baseStatus()->pitchStats[i]);
    }
    uiPitches.front()->Choose();
}

void PlayerDetailStat_PositionUI::OnClickPitch(const PlayerPitchStat& pitch) {
    UIUtil::SetText(text_Pitch, Manage::Utility::GetPitchTypeString(pitch.pitchTID));
    UIUtil::SetColor(text_Pitch, PitchColor(pitch.pitchTID));
    UIUtil::SetText(text_Velocity, ToText(pitch.velocity()));
    UIUtil::SetText(text_Movement, ToText(pitch.movement()));
    // The slider gets the rate from the same helper class that draws the speed bar, while the text
    // shows the plain number.
    UIUtil::SetSlider(slider_Velocity, UnitStatSliderUI::GetRate(pitch.velocity()));
    UIUtil::SetSlider(slider_Movement, UnitStatSliderUI::GetRate(pitch.movement()));
}
