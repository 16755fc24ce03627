#include "club/season/hub/MyClubSeasonMatchMainSceneUI.h"

#include "club/deck/setting/TeamDeckSlotMarkUI.h"
#include "club/season/boards/ClubLineups.h"
#include "club/season/derby/SeasonDerbyUI.h"
#include "club/season/hub/MyClubSeasonMatchStartAllstarUI.h"
#include "club/season/hub/MyClubSeasonMatchStartGameUI.h"
#include "club/season/hub/MyClubSeasonMatchStartMenuUI.h"
#include "club/season/hub/MyClubSeasonMatchStartSummaryUI.h"
#include "club/season/hub/SeasonPlayButtonUI.h"
#include "club/season/start/SeasonLevelUI.h"
#include "facts/season/SeasonUtility.h"
#include "facts/season/schedule/ScheduleManager.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/SeasonDerby.h"
#include "texts/SeasonHub.h"
#include "ui/UIUtil.h"

RECORD(MyClubSeasonMatchMainSceneUI::TeamDeckUI)
COMPONENT(MyClubSeasonMatchMainSceneUI)

using namespace MyClub::Season;
using MyClub::Utility::scheduleMgr;

namespace {
void Press(const Action<>& action) {
    AppSound::PlayUISound(UIEffectSound::Ok);
    action();
}

// A part of the page is up to date as long as it is seen.
template <class Part>
void ShowIf(bool isShown, Part& part) {
    part.SetActive(isShown);
    if (isShown) part.Apply();
}

// What the page says of the user's next game, or of how it has ended.
int LineOf(SeriesType stage) {
    if (stage == SeriesType::PennantRace) return Texts::gameOfStage;
    if (IsPostSeason(stage)) return Texts::numberOfGame;
    return stage == SeriesType::PennantResult ? Texts::complete : Texts::decided;
}
}  // namespace

void MyClubSeasonMatchMainSceneUI::TeamDeckUI::Apply(bool isUserTeam, std::span<const int> deckTIDs) const {
    button_Detail->SetActive(!isUserTeam);
    text_State->SetActive(std::ranges::any_of(deckTIDs, [](int deck) { return deck > 0; }));
    for (size_t i = 0; i < slots.size(); ++i) slots[i]->Show(i < deckTIDs.size() && deckTIDs[i] > 0 ? int(i) + 1 : 0);
}

void MyClubSeasonMatchMainSceneUI::Init() {
    playButton->onMatchStart = Bind(this, [this] { onMatchStart(); });
    pennantResultUI->onNext = postSeasonResultUI->onNext = Bind(this, [this] { onResultNext(); });
    derbyUI->onStepUp = Bind(this, [this] { onStepUp(); });
    derbyUI->onOver = Bind(this, [this] { onDerbyOver(); });
    uiSummary->onClickSubScene = Bind(this, [this](MyClubSubScene::Type type) { onMoveSubScene(type); });
}

void MyClubSeasonMatchMainSceneUI::Apply() {
    levelUI->Apply(scheduleMgr().level());
    ApplyStage();
    ApplyTeamDecks();
    menuUI->Apply();
    uiSummary->Apply(scheduleMgr());
}

void MyClubSeasonMatchMainSceneUI::ApplyStage() {
    auto& league = scheduleMgr();
    const SeriesType stage = league.seriesType();
    const bool isDerby = league.isPlayHRDerby();  // it has the whole page
    const bool isAllStar = stage == SeriesType::PennantRace && league.isPlayAllStar();
    const bool isGame = IsPostSeason(stage) || (stage == SeriesType::PennantRace && !isAllStar && !isDerby);
    uiSummary->SetActive(!isDerby);
    menuUI->SetActive(!isDerby && !isAllStar);
    button_PlayMission->SetActive(!isDerby && !isAllStar);  // none of its goals could be reached there
    ShowIf(isDerby, *derbyUI);
    ShowIf(isAllStar, *allStarUI);
    ShowIf(isGame || isAllStar, *playButton);
    ShowIf(isGame, *gameUI);
    ShowIf(stage == SeriesType::PennantResult, *pennantResultUI);
    ShowIf(stage == SeriesType::SeriesResult, *postSeasonResultUI);
    ApplyRound(isDerby ? Texts::homeRunDerby : isAllStar ? Texts::allStarGame : LineOf(stage));
}

void MyClubSeasonMatchMainSceneUI::ApplyRound(int line) {
    auto& league = scheduleMgr();
    UIUtil::SetText(text_SeriesName, MyClub::Utility::GetSeriesName(+league.seriesType()));
    UIUtil::SetText(text_RoundNo, line, league.roundNumber(), league.pennantRace.maxRoundNumber());
}

void MyClubSeasonMatchMainSceneUI::ApplyTeamDecks() {
    const MatchPlay* play = scheduleMgr().GetUserMatchPlay();
    auto show = [](const TeamDeckUI& panel, int teamTID) {
        auto team = scheduleMgr().teamMgr.FindTeam(teamTID);
        team ? panel.Apply(team->isUserTeam, DecksOf(*team)) : panel.Apply(true, {});
    };
    show(awayTeamDeck, play ? play->matchInfo->awayTeamID : 0);
    show(homeTeamDeck, play ? play->matchInfo->homeTeamID : 0);
}

void MyClubSeasonMatchMainSceneUI::OnClickShopOpen() { Press(onOpenShop); }
void MyClubSeasonMatchMainSceneUI::OnClickReset() { Press(onReset); }
void MyClubSeasonMatchMainSceneUI::OnClickLineup() { Press(onMoveLineup); }
void MyClubSeasonMatchMainSceneUI::OnClickPlayMission() { Press(onPlayMission); }

void MyClubSeasonMatchMainSceneUI::OnClickDetail() {
    auto& league = scheduleMgr();
    const MatchPlay* play = league.GetUserMatchPlay();
    if (!play) return;
    AppSound::PlayUISound(UIEffectSound::Ok);
    const MatchInfo& game = *play->matchInfo;
    ShowLineup(*league.teamMgr.FindTeam(game.awayTeamID == league.userTeamTID() ? game.homeTeamID : game.awayTeamID));
}
