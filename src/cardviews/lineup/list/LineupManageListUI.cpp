#include "cardviews/lineup/list/LineupManageListUI.h"

#include "cards/PlayerBase.h"
#include "cards/utility/StatUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/lineup/CardFilter.h"
#include "cardviews/lineup/list/LineupManageCardUI.h"
#include "cardviews/lineup/list/LineupManageGraphUI.h"
#include "engine/tables/DefaultPitcherTBL.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/PageSnap.h"
#include "runtime/ui/ScrollRect.h"
#include "runtime/ui/Tween.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(LineupManageStaminaItemUI)
COMPONENT(LineupManageListItemUI)
COMPONENT(LineupManageListUI)

static PlayerList InTheirOrder(const LineupUI::SetInfo& info) {
    PlayerList cards = info.GetLineupPlayerList();
    std::ranges::stable_sort(cards, {}, &PlayerBase::slotIndex);
    return cards;
}

void LineupManageStaminaItemUI::Apply(const Shared<PlayerBase>& card) {
    SetActive(bool(card));
    if (!card) return;
    bool isTired = card->fatigue > 0;
    UIUtil::SetActive(slider_Fatigue, isTired);
    UIUtil::SetActive(slider_Stamina, !isTired);
    auto pitchLimit = float(card->GetStat(PlayerDetailStat::P_PitchLimit));
    if (isTired)
        UIUtil::SetSlider(slider_Fatigue, card->fatigue, 0,
                          float(DefaultPitcherTBL::GetData(DefaultPitcherData::PitchingFatigueLimit)));
    else
        UIUtil::SetSlider(slider_Stamina, pitchLimit - card->useStamina, 0, pitchLimit);
}

void LineupManageListItemUI::Apply(const LineupUI::SetInfo& info, const Shared<PlayerBase>& card, bool showsChange) {
    constexpr float liftedScale = 1.18f, landingSeconds = 0.45f;
    const bool isChanged = cardUI->cardUID() != card->cardUID || shownPosition != card->position();
    shownPosition = card->position();
    cardUI->Apply(info, card, info.isUseTeamDeck);
    staminaUI->Apply(info.isShowStamina() ? card : nullptr);
    if (!showsChange || !isChanged) return;
    SceneObject& picture = cardUI->normalCardUI()->object();
    picture.SetScale({liftedScale, liftedScale, 1});
    Tween::Scale(picture.rect(), Vec3(1), landingSeconds);
}

bool LineupManageListItemUI::Shows(const Shared<PlayerBase>& card) const {
    return cardUI->player() == card && shownPosition == card->position();
}

bool LineupManageListUI::ShowsWhoPlays(const LineupUI::SetInfo& info) const {
    return std::ranges::equal(rows, InTheirOrder(info), [](auto& row, auto& card) { return row->Shows(card); });
}

void LineupManageListUI::Apply(const LineupUI::SetInfo& info, bool isAnimated) {
    if (!info.teamRoster) return;
    bool isSameLineup = shownRoster == info.teamRoster && shownTab == info.mainTab;
    shownRoster = info.teamRoster;
    shownTab = info.mainTab;

    const PlayerList cards = InTheirOrder(info);
    SetRowCount(cards.size());
    for (size_t i = 0; i < cards.size(); ++i) rows[i]->Apply(info, cards[i], isSameLineup);
    unitScroll->ResetPosition();
    RefreshGraph(info, isAnimated);
    SetSelectCard(0, 0);
}

void LineupManageListUI::SetRowCount(size_t count) {
    for (; rows.size() > count; rows.pop_back()) unitScroll->RemoveItem(rows.back());
    while (rows.size() < count) {
        auto row = unitScroll->AddItem<LineupManageListItemUI>();
        row->object().name = Format("Slot{0}", int(rows.size()));
        row->cardUI->SetLimit(limitOVR, limitKind);
        row->cardUI->onSelectPlayer = Bind(this, [this](Shared<PlayerBase> tapped) { onSelectPlayer(tapped); });
        row->cardUI->onLongPress = Bind(this, [this](Shared<PlayerBase> held) { onLongPress(held); });
        rows.push_back(row);
    }
}

void LineupManageListUI::RefreshGraph(const LineupUI::SetInfo& info, bool isAnimated) {
    SetActiveGraph(info.isGraph());
    if (!info.isGraph()) return;
    PlayerList cards = info.GetLineupPlayerList();
    int average = info.GetGraphAverage(cards), highest = Manage::Utility::GetHighOverall(cards);
    for (auto& row : rows)
        row->graphUI->Apply(LineupUI::GetGraphStat(info.graphType, *row->cardUI->player(), info.isBatter()), average,
                            highest, info.isBatter(), isAnimated);
}

void LineupManageListUI::SetSelectCard(int srcUID, int dstUID) {
    for (auto& row : rows) row->cardUI->SetPicked(row->cardUI->cardUID() == srcUID || row->cardUI->cardUID() == dstUID);
}

void LineupManageListUI::SetActiveGraph(bool value) {
    for (auto& row : rows) row->graphUI->SetActive(value);
}

void LineupManageListUI::SetActiveTeamDeck(bool value) {
    for (auto& row : rows) row->cardUI->SetActiveTeamDeck(value);
}

void LineupManageListUI::SetValidLimit(int overall, int kind) {
    limitOVR = overall;
    limitKind = kind;
    for (auto& row : rows) row->cardUI->SetLimit(overall, kind);
}

void LineupManageListUI::OnClickFirst() { unitScroll->scrollRect()->object().Get<PageSnap>()->GoToPage(0); }

void LineupManageListUI::OnClickLast() {
    unitScroll->scrollRect()->object().Get<PageSnap>()->GoToPage(int(rows.size()) - 1);
}
