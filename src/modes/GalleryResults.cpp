#include "modes/GalleryResults.h"

#include "account/UserInfo.h"
#include "account/UserLevelTBL.h"
#include "cards/RosterType.h"
#include "cards/club/MyClubInfo.h"
#include "cards/records/TeamRecord.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/locks/ContentsLock.h"
#include "facts/match/GameLoader.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "foundation/app/DataCenter.h"
#include "foundation/resources/UIResc.h"
#include "match/data/Exhibition.h"
#include "match/data/ResumedGame.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/results/MatchOutcome.h"
#include "match/results/MatchResultSceneUI.h"
#include "match/results/boxes/MatchMissonGamePlayBoxUI.h"
#include "match/results/boxes/MatchResultChampUI.h"
#include "match/results/boxes/MatchRewardSeasonUI.h"
#include "match/results/score/MatchResultUI.h"
#include "match/rules/simulator/MatchSimulator.h"
#include "modes/quickmatch/records/QuickMatchRecordUI.h"
#include "modes/quickmatch/records/QuickMatchStatisticsBoxUI.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/IconUtility.h"
#include "ui/topbar/MainTopUI.h"

COMPONENT(GalleryResults)

namespace {
void MakeUpReward(Match::DataManager& match, int64_t expBefore) {
    using enum Match::GameReward::Type;
    constexpr std::pair<Match::GameReward::Type, int> amounts[]{{EXP_Result, 60},
                                                                {MyClubRankPoint_WinStreak, 6},
                                                                {MyClubRankPoint_Result, 18},
                                                                {MyClubRankPoint_Remain, 1524},
                                                                {MyClubReward_Result, 1200},
                                                                {MyClubReward_Mastery, 120},
                                                                {MyClubReward_HotTime, 600},
                                                                {ChampPreliminaryPoint_Result, 30},
                                                                {ChampPreliminaryPoint_Remain, 140}};
    auto& reward = match.gameReward;
    for (auto [type, amount] : amounts) reward.SetReward(type, amount);
    reward.SetReward(EXP_Prev, expBefore);
    reward.SetRewardPer(MyClubReward_Mastery, 10);
    reward.SumUpRewards();
    UserInfo::Inst().account.accountExp = reward.GetReward(EXP_Prev) + reward.GetReward(EXP_Add);
    DataCenter::Inst::contentsLockMgr->toldLevel = UserLevelTBL::GetLevel(expBefore);

    for (int index = 0; auto& card : match.teamMgr.homeTeam()->players) {
        int gained = 10 + index * 7 % 40;
        card->MyClubInfoInit();
        card->rosterNO = +RosterType::Lineup;
        card->myClubInfo->training.Build(gained + index * 23 % 90, index % 3);
        reward.AddPlayerExp(card, gained, card->myClubInfo->training.exp, index);
        ++index;
    }
    reward.SortPlayerExpByAdd();
    reward.Complete();
}

void MakeUpPlacement() {
    for (int number = 1; auto result : {Match::MatchResult::Win, Match::MatchResult::Lose})
        DataCenter::Inst::myClubMgr->placementMatchRec.Set(MyClub::LadderType::Action, {number++, +result});
}
}  // namespace

Shared<Match::DataManager> GalleryResults::PlayOut(int number, Match::GameSubMode subMode) {
    auto game = Match::Exhibition::Scheduled(number);
    game.isHomeUser = true;
    auto match = game.Describe();
    Match::Instance::Initialize(match, nullptr, true);
    Match::TakeUpGame(*match->gameLoader, *Match::Instance::gameMgr, true);
    Match::Instance::matchSimulator->Play();
    Match::Instance::Destroy();
    match->gameSubMode = subMode;
    UserInfo::Inst().account.accountID = match->teamMgr.homeTeam()->userCode;
    return match;
}

Shared<Match::DataManager> GalleryResults::PlayDraw() {
    for (;;)
        if (auto match = Play(Match::GameSubMode::Quick_AI); Match::Winner(match->gameResult) == FieldType::Max)
            return match;
}

void GalleryResults::ShowMenu() {
    UIUtil::DestroyChildren(go_Screen);
    ui_Result->SetActive(false);
    ui_Result->Clear();
    MainTopUI::Hide();
    go_Menu->SetActive(true);
}

void GalleryResults::ShowResult(const Shared<Match::DataManager>& match, int64_t expBefore) {
    MakeUpReward(*match, expBefore);
    go_Menu->SetActive(false);
    MainTopUI::Active("Result");
    MainTopUI::HideBackButton();
    ui_Result->Init();
    ui_Result->onPageEnd = Bind(this, &GalleryResults::ShowMenu);
    ui_Result->SetActive(true);
    ui_Result->Apply(match);
}

void GalleryResults::ShowCard(int matchType) {
    auto match = Match::Exhibition::Scheduled(games++).Describe();
    auto &away = *match->teamMgr.awayTeam(), &home = *match->teamMgr.homeTeam();
    MakeUpPlacement();
    go_Menu->SetActive(false);
    MatchStartUI::Load(go_Screen)->Apply(*match, {.awayEmblem = Manage::Emblem::Utility::GetUserEmblem(2),
                                                  .homeEmblem = Manage::Emblem::Utility::GetUserEmblem(3),
                                                  .topDataTitle = "Pitchers",
                                                  .botDataTitle = "Batters",
                                                  .awayTopData = ToText(away.GetLineupTotalOverall(true)),
                                                  .awayMiddleData = ToText(away.GetLineupTotalOverall()),
                                                  .awayBotData = ToText(away.GetLineupTotalOverall(false)),
                                                  .homeTopData = ToText(home.GetLineupTotalOverall(true)),
                                                  .homeMiddleData = ToText(home.GetLineupTotalOverall()),
                                                  .homeBotData = ToText(home.GetLineupTotalOverall(false)),
                                                  .matchType = MatchStartUI::MatchType(matchType),
                                                  .onMatchStart = Bind(this, &GalleryResults::ShowMenu)});
}

void GalleryResults::ShowDraw() { ShowResult(PlayDraw()); }

void GalleryResults::ShowVersus() {
    DataCenter::Inst::myClubMgr->ladders.action.SetCurrRank(212, 1524);
    DataCenter::Inst::advertisingMgr->SetData(
        {.contentsTID = +Advertising::AdvertisingType::ActionPlay, .viewCount = 1, .flowTime = 90});
    auto match = Play(Match::GameSubMode::MyClub_Ladder);
    match->gameReward.items = {{Manage::Utility::GetMoneyItemTID(MoneyType::MyClubTP), 40}};
    ShowResult(match);
}

void GalleryResults::ShowPlacement() {
    auto match = Play(Match::GameSubMode::MyClub_Ladder);
    match->gameContents.isMyClubPreMatch = true;
    MakeUpPlacement();
    ShowResult(match);
}

void GalleryResults::ShowTryout() {
    auto match = Play(Match::GameSubMode::Championship_Official);
    match->gameContents.isChampPreMatch = true;
    auto& user = *ChampionshipManager::Inst().userInfo;
    user.winCount = 4;
    user.drawCount = 1;
    user.loseCount = 2;
    ShowResult(match);
}

void GalleryResults::ShowLevelUp() {
    ShowResult(Play(Match::GameSubMode::Quick_AI), UserLevelTBL::GetDataByLevel(4)->accExp - 1);
}

void GalleryResults::ShowHighestLevel() {
    ShowResult(Play(Match::GameSubMode::Quick_AI), UserLevelTBL::GetDataByLevel(UserLevelTBL::maxLevel() - 1)->accExp);
}

// A championship knows no draw.
void GalleryResults::ShowTieBreak() {
    auto match = PlayDraw();
    ShowResult(match);
    ui_Result->resultPage()->SetResultChamp(*match);
}

void GalleryResults::OpenLevelMatch() { MatchResultChampUI::Open(*PlayDraw()); }

void GalleryResults::OpenSeasonReward() {
    auto result = Play(Match::GameSubMode::MyClub_Season)->gameResult;
    UIUtil::DestroyChildren(go_Screen);
    UIBase::MakeUI<MatchRewardSeasonUI>(go_Screen, UIResc("Match", "MatchRewardSeasonUI"))
        ->Apply({.awayTeamTID = result.awayTeamRecord->teamTID,
                 .awayScore = result.awayScore(),
                 .homeTeamTID = result.homeTeamRecord->teamTID,
                 .homeScore = result.homeScore(),
                 .rewardItems = {{Manage::Utility::GetMoneyItemTID(MoneyType::Gold), 1200}}});
}

void GalleryResults::OpenMissions() {
    MatchMissonGamePlayBoxUI::Open({.attack = {{1, 1, 3}, {2, 0, 1}}, .defense = {{3, 2, 5}}});
}

void GalleryResults::OpenRecords() {
    auto& info = DataCenter::QuickMatchManagerX::Get().recordInfo;
    auto& record = info.record[+QuickMatch::Mode::vsCom];
    for (auto& match : {Play(Match::GameSubMode::Quick_AI), PlayDraw(), Play(Match::GameSubMode::Quick_AI)}) {
        auto& result = match->gameResult;
        auto state = Match::UserResult(result);
        ++(state == Match::MatchResult::Win    ? record.win
           : state == Match::MatchResult::Lose ? record.lose
                                               : record.draw);
        record.lstHistory.push_back({.awayTeamTID = result.awayTeamRecord->teamTID,
                                     .homeTeamTID = result.homeTeamRecord->teamTID,
                                     .awayScore = result.awayScore(),
                                     .homeScore = result.homeScore(),
                                     .state = +state,
                                     .winPitcherTID = result.winPitcherTID,
                                     .losePitcherTID = result.losePitcherTID,
                                     .isHome = true});
        info.batterRecord[+QuickMatch::Mode::vsCom].Add(result.homeTeamRecord->GetTeamBatterRecord());
        info.pitcherRecord[+QuickMatch::Mode::vsCom].Add(result.homeTeamRecord->GetTeamPitcherRecord());
    }
    QuickMatchRecordUI::Open();
}

// The player himself has played nothing yet.
void GalleryResults::OpenStatistics() {
    auto& info = DataCenter::QuickMatchManagerX::Get().statisticInfo;
    info.total.emplace();
    info.my.emplace();
    for (int wins = 1; wins <= 4; ++wins) {
        auto team = Play(Match::GameSubMode::Quick_AI)->gameResult.homeTeamRecord;
        info.total->statistics.push_back(
            {wins, team->teamTID, wins, 0, 2, team->GetTeamPitcherRecord(), team->GetTeamBatterRecord()});
    }
    QuickMatchStatisticsBoxUI::Open(Clock::Now());
}
