#include "cardviews/lineup/manage/LineupManageUI.h"

#include "cards/PlayerBase.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "cardviews/lineup/LineupOfferUI.h"
#include "cardviews/lineup/list/LineupManageCardUI.h"
#include "cardviews/lineup/list/LineupManageGraphUI.h"
#include "cardviews/lineup/list/LineupManageListUI.h"
#include "cardviews/lineup/list/LineupManageSubLitUI.h"
#include "cardviews/lineup/manage/LineupManageTeamDeckUI.h"
#include "cardviews/lineup/manage/LineupManageTopUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIManager.h"
#include "ui/UIUtil.h"

COMPONENT(LineupManageUI)

namespace {
void PlayPickSound(bool isPicked) { AppSound::PlayUISound(isPicked ? UIEffectSound::Select : UIEffectSound::UnSelect); }
}  // namespace

Ref<LineupManageUI> LineupManageUI::Active(const Ref<UIManager>& manager, int slot, const Ref<SceneObject>& parent) {
    if (!manager) return {};
    return manager->Active<LineupManageUI>(slot, UIResc("Lineup", "LineupManageUI"), parent);
}

void LineupManageUI::Init() {
    topUI->onTabChange = Bind(this, &LineupManageUI::OnMainTabChange);
    topUI->onClickFormation = Bind(this, &LineupManageUI::OnClickFormation);
    lineupUI->onSelectPlayer = Bind(this, &LineupManageUI::OnSelectPlayer);
    lineupUI->onLongPress = Bind(this, &LineupManageUI::OnLogPressPlayer);
    if (!tabUI) return;
    // To where he comes in.
    offerUI->onPutIn = Bind(this, [this](const PlayerBase& card) {
        OnMainTabChange(card.isPitcher() ? LineupUI::MainTab::Pitcher : LineupUI::MainTab::Batter);
    });
    tabUI->onTabChange = Bind(this, &LineupManageUI::OnSubTabChange);
    graphUI->onDropdownChanged = Bind(this, &LineupManageUI::OnChangeGraph);
    subListUI->onSelectPlayer = Bind(this, &LineupManageUI::OnSelectSubPlayer);
    subListUI->onFiltering = Bind(this, &LineupManageUI::OnFilterPlayer);
    subListUI->onSorting = Bind(this, &LineupManageUI::OnSortingPlayer);
    teamDeckUI->onClickSubject = Bind(this, [this](bool) { ShowDeckMarkers(); });
    teamDeckUI->onShortCutTeamDeck = Bind(this, [this] { onShortCutTeamDeck(); });
}

void LineupManageUI::Apply(const Shared<LineupUI::SetInfo>& info) {
    mSetInfo = info;
    if (!info) return SetActive(false);
    // The automatic lineup may have sent a picked card away.
    auto& source = info->changeInfo.changeSrcPlayer;
    if (source && !source->IsIncludeToRoster(+RosterType::Lineup)) info->Pick(nullptr);
    if (teamDeckUI && !info->isTeamDeck()) teamDeckUI->Refresh();
    ShowLineup(true);
    ShowOffer();
    ShowLowerHalf();
}

void LineupManageUI::Refresh() {
    if (!mSetInfo) return;
    if (!lineupUI->ShowsWhoPlays(*mSetInfo)) return Apply(mSetInfo);
    topUI->SetTeam(mSetInfo->teamRoster, mSetInfo->top);
    for (auto& row : lineupUI->items()) row->cardUI->SetCard();
    if (graphUI) lineupUI->RefreshGraph(*mSetInfo, false);
    ShowOffer();
    if (subListUI) subListUI->FillAgain(Bind(this, &LineupManageUI::ShowLowerHalf));
    ShowPicks();
}

void LineupManageUI::ShowLineup(bool isAnimated) {
    topUI->Apply(mSetInfo->teamRoster, mSetInfo->mainTab, mSetInfo->top);
    lineupUI->Apply(*mSetInfo, isAnimated);
    if (!graphUI) lineupUI->SetActiveGraph(false);
    ShowDeckMarkers();
    ShowPicks();
}

void LineupManageUI::ShowOffer() {
    const bool offersReserves = offerUI && mSetInfo->offersReserves;
    UIUtil::SetActive(offerUI, offersReserves);
    if (offersReserves) offerUI->Apply(mSetInfo->teamRoster->GetPlayers());
    UIUtil::SetActive(go_Hint, !mSetInfo->isViewMode && !(offersReserves && offerUI->isOffering()));
}

void LineupManageUI::ShowLowerHalf() {
    if (!tabUI) return;
    const LineupUI::SetInfo& info = *mSetInfo;
    tabUI->Apply(info);
    graphUI->SetActive(info.isGraph());
    teamDeckUI->SetActive(info.isTeamDeck());
    subListUI->SetActive(!info.isGraph() && !info.isTeamDeck());
    if (info.isGraph()) graphUI->Apply(info);
    if (info.isTeamDeck()) teamDeckUI->Apply(info.teamDeckInfo);
    teamDeckUI->OnApplyNoSelect(info.isButton);
    subListUI->Apply(mSetInfo);
}

void LineupManageUI::ShowDeckMarkers() {
    lineupUI->SetActiveTeamDeck(mSetInfo && mSetInfo->isTeamDeck() && teamDeckUI && teamDeckUI->GetSelectSubject());
}

void LineupManageUI::ShowPicks() {
    lineupUI->SetSelectCard(mSetInfo->srcUniqueID(), mSetInfo->dstUniqueID());
    if (subListUI) subListUI->SetSelectCard(mSetInfo->srcUniqueID(), mSetInfo->dstUniqueID());
}

void LineupManageUI::OnMainTabChange(LineupUI::MainTab tab) {
    if (!mSetInfo || mSetInfo->mainTab == tab) return;
    mSetInfo->mainTab = tab;
    mSetInfo->graphType = mSetInfo->currentSort = LineupUI::GraphType::Overall;
    mSetInfo->currentFilter = 0;
    mSetInfo->Pick(nullptr);
    ShowLineup(true);
    ShowLowerHalf();
}

void LineupManageUI::OnSubTabChange(LineupUI::SubTab tab) {
    AppSound::PlayUISound(UIEffectSound::Select);
    if (mSetInfo->subTab == tab) return;
    mSetInfo->subTab = tab;
    if (mSetInfo->isTeamDeck()) mSetInfo->Pick(nullptr);
    lineupUI->RefreshGraph(*mSetInfo);
    ShowDeckMarkers();
    ShowLowerHalf();
    ShowPicks();
}

void LineupManageUI::OnSelectPlayer(Shared<PlayerBase> card) {
    if (mSetInfo->isViewMode) return;
    int sourceBefore = mSetInfo->srcUniqueID();
    PlayPickSound(mSetInfo->TapLineupCard(card));
    OnPicked(sourceBefore);
}

void LineupManageUI::OnSelectSubPlayer(Shared<PlayerBase> card) {
    if (mSetInfo->isViewMode) return;
    PlayPickSound(mSetInfo->TapReserve(card));
    OnPicked(mSetInfo->srcUniqueID());
}

void LineupManageUI::OnLogPressPlayer(Shared<PlayerBase> card) {
    if (mSetInfo->isViewMode) return;
    int sourceBefore = mSetInfo->srcUniqueID();
    mSetInfo->Pick(card);
    OnPicked(sourceBefore);
}

void LineupManageUI::OnPicked(int sourceBefore) {
    if (subListUI && mSetInfo->srcUniqueID() != sourceBefore) subListUI->Refresh();
    ShowPicks();
    LineupUI::ChangeInfo& change = mSetInfo->changeInfo;
    if (!change.changeSrcPlayer || !change.changeDstPlayer) return;
    change.teamRoster = mSetInfo->teamRoster;
    change.teamTID = mSetInfo->teamTID;
    change.onRefresh = Bind(this, &LineupManageUI::OnResetSelected);
    LineupChangeUI::Open(change);
}

void LineupManageUI::OnResetSelected(bool isChanged) {
    if (!mSetInfo) return;
    mSetInfo->Pick(nullptr);
    mSetInfo->currentFilter = 0;
    ShowLineup(isChanged);
    if (isChanged || !mSetInfo->isGraph()) ShowLowerHalf();
}

void LineupManageUI::OnChangeGraph(LineupUI::GraphType type) {
    if (mSetInfo->graphType == type) return;
    mSetInfo->graphType = type;
    lineupUI->RefreshGraph(*mSetInfo);
    graphUI->RefreshGraph(*mSetInfo);
}

void LineupManageUI::OnFilterPlayer(int filter) {
    mSetInfo->currentFilter = filter;
    subListUI->Refresh();
}

void LineupManageUI::OnSortingPlayer(LineupUI::PlayerSort sort) {
    mSetInfo->currentSort = sort;
    subListUI->Refresh();
}

void LineupManageUI::OnClickFormation() {
    mSetInfo->onClickFormation();
    AppSound::PlayUISound(UIEffectSound::Ok);
}
