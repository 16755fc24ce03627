/*
 * Fills one tile of a stage's summary, piece by piece. Each setter writes to its own widgets and
 * leaves the rest as they are, so a caller combines those its tile needs; only SetReward and
 * NameReward share one, unit_Item. A tap opens the box on the page that the tile holds in its page
 * field.
 */
#include "club/season/finale/SeasonSeriesResultItemUI.h"

#include "cardviews/card/UnitCardUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonFinale.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(SeasonSeriesResultItemUI)

namespace {
// Custom1 is the lit look and Custom0 the unlit one. A tile without this colour setter is passed
// over.
void Light(const Ref<ColorSetter>& colors, bool isLit) {
    if (colors) colors->SetColor(isLit ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
}
}  // namespace

void SeasonSeriesResultItemUI::SetSubTitle(std::string_view text) { UIUtil::SetText(text_SubTitle, text); }
void SeasonSeriesResultItemUI::SetCount(std::string_view text) { UIUtil::SetText(text_Count, text); }
void SeasonSeriesResultItemUI::SetTeam(int teamTID) { unit_Team->Apply(teamTID); }

void SeasonSeriesResultItemUI::SetResult(std::string_view text, bool isSuccess) {
    UIUtil::SetText(text_Result, text);
    Light(cs_Result, isSuccess);
}

void SeasonSeriesResultItemUI::SetCard(const Shared<PlayerBase>& card) {
    unit_Card->Apply(card);
    unit_Card->SetRaycastTarget(false);
}

// Two things are decided apart: whether there is an item, and whether it was won. A valid item
// that was missed is still shown, unlit, without the won mark and worded as having been at stake.
// An invalid one brings up go_Empty, even with Prize::Won.
void SeasonSeriesResultItemUI::SetReward(const ItemUnit& item, Prize prize) {
    const bool isWon = prize == Prize::Won;
    UIUtil::SetActive(go_Empty, !item.isValid());
    UIUtil::SetActive(unit_Item, item.isValid());
    UIUtil::SetActive(go_Won, isWon && item.isValid());
    UIUtil::SetText(text_Reward, isWon ? Texts::yourReward : Texts::wasAtStake);
    unit_Item->Apply(item.itemTID, item.itemCount, UnitItemUI::NameType::MONEY);
    Light(cs_Reward, isWon);
    Light(cs_Sign, isWon);
}

void SeasonSeriesResultItemUI::NameReward(std::string_view text) { unit_Item->SetItemName(text); }
void SeasonSeriesResultItemUI::SetNote(std::string_view text) { UIUtil::SetText(text_Note, text); }

void SeasonSeriesResultItemUI::OnClickItem() {
    AppSound::PlayUISound(UIEffectSound::Select);
    // The stage is read from the schedule at the moment of the tap, not when the tile was filled.
    SeasonSeriesResultBoxUI::Open({!MyClub::Utility::scheduleMgr().scheduleInfo.isPennantRace(), page});
}
