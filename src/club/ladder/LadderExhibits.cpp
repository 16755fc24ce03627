// The ladders with a season behind them, for the gallery.
#include "account/UserInfo.h"
#include "club/ladder/lobby/MyClubVersusLobbySceneUI.h"
#include "club/ladder/lobby/MyClubVersusMatchMakingUI.h"
#include "club/ladder/lobby/MyClubVersusModeInfoUI.h"
#include "club/ladder/ranks/MyClubVersusUserRankGradeBoxUI.h"
#include "club/ladder/records/MyClubVersusRecordBoxUI.h"
#include "club/ladder/records/MyClubVersusRecordUserRankUI.h"
#include "club/ladder/weeks/SeasonBoxes.h"
#include "club/scene/MyClubSceneUI.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/MyClubVersusGradePointTBL.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "ui/WaitingUI.h"
#include "ui/gallery/ClubGallery.h"

using MyClub::LadderType;

namespace {
constexpr int ownAccount = 1, ownRank = 7;
constexpr const char* rivals[] = {"Ainsley", "Brannock", "Castellane", "Dray",   "Everhart Field",
                                  "Fenwick", "Marlow",   "Garrity",    "Hollis", "Ingram"};

MyClubManager& GalleryClub() { return *DataCenter::Inst::myClubMgr; }

MyClub::LadderUserRank MakeUpBest() {
    MyClub::LadderUserRank best{.recordType = 1, .lastPage = 4, .recordRanking = ownRank, .recordPoint = 12};
    for (int rank = 1; auto* name : rivals) {
        best.users.push_back({rank == ownRank ? ownAccount : 100 + rank, rank, name, rank % 6, 3420 - rank * 61});
        ++rank;
    }
    return best;
}

void MakeUpRankings() {
    auto& club = GalleryClub();
    club.ladderNearRecord = {1, +LadderType::Action};
    club.briefLadderInfo = {};
    const auto best = MakeUpBest();
    for (auto& [account, rank, name, emblem, points] : best.users) {
        if (rank >= 4) club.ladderNearRecord.lstRecordUnits.push_back({account, rank, name, emblem, points});
        if (rank <= 3) club.briefLadderInfo.lstActionRankInfo.push_back({account, name, rank, emblem, points});
    }
    club.briefLadderInfo.lstHighlightRankInfo = club.briefLadderInfo.lstActionRankInfo;
}

MyClub::LadderTopRank MakeUpLeaders(bool arePitchers) {
    MyClub::LadderTopRank leaders;
    for (auto& card : GalleryClub().roster->GetMainRosterPlayers())
        if (const int rank = int(leaders.infos.size()) + 1; card->isPitcher() == arePitchers && rank <= 4)
            leaders.infos.push_back({100 + rank, rank, rivals[rank - 1], card->cardTID(), 1, 1, 20 - rank});
    return leaders;
}

void MakeUpRecords(MyClub::LadderInfo& ladder) {
    auto& club = GalleryClub();
    Random chance(7, "gallery");
    ladder.record = {.winCount = 24, .drawCount = 3, .loseCount = 11, .forfeit = 1, .rowWinCount = 3};
    ladder.history = {.isLastPage = false};
    for (int i = 0; i < 10; ++i) {
        const int own = chance.Int(0, 9), other = chance.Int(0, 9);
        ladder.history.matches.push_back({.userKey = 101 + i,
                                          .teamTID = club.teamTID + i % 5,
                                          .name = rivals[i],
                                          .awayScore = int16_t(other),
                                          .homeScore = int16_t(own),
                                          .result = uint8_t(own > other   ? 0
                                                            : own < other ? 1
                                                                          : 2),
                                          .getPoint = own > other   ? 22
                                                      : own < other ? -18
                                                                    : 0,
                                          .matchTime = Clock::Now() - TimeSpan::Of(i * 5, 0, 0)});
    }
    ladder.record.teamRecentRecords = ladder.history.matches;
    for (auto* team : {&ladder.record.playerSeasonRecord, &ladder.record.playerTotalRecord}) {
        team->Reset();
        for (auto& card : club.roster->GetMainRosterPlayers()) {
            if (card->isPitcher())
                team->MakePitcherRecord(card->cardUID, card->cardTID(), club.teamTID)->record = {12,
                                                                                                 chance.Int(40, 120),
                                                                                                 chance.Int(0, 8),
                                                                                                 chance.Int(0, 5),
                                                                                                 chance.Int(0, 4),
                                                                                                 170,
                                                                                                 0,
                                                                                                 44,
                                                                                                 4,
                                                                                                 chance.Int(4, 30),
                                                                                                 chance.Int(20, 70),
                                                                                                 15,
                                                                                                 2};
            else
                team->MakeBatterRecord(card->cardUID, card->cardTID(), club.teamTID)->record = {
                    38, 150, 2, chance.Int(15, 35), 8, 1, chance.Int(0, 12), 22, 19, 30, 12, 1, 5, chance.Int(0, 5)};
        }
    }
    ladder.history.total = {.win = 96, .draw = 8, .lose = 61, .maxSuccessive = 9};
    ladder.history.total.batterRec = ladder.record.playerTotalRecord.GetTeamBatterRecord().record;
    ladder.history.total.pitcherRec = ladder.record.playerTotalRecord.GetTeamPitcherRecord().record;
    for (int season = 3; season > 0; --season) ladder.history.seasons.push_back({season, ladder.history.total});
}

MyClub::LadderInfo& MakeUpLadder(LadderType type, int placed) {
    constexpr int points = 3054, seasonLeft = 2 * 86400 + 5 * 3600;
    auto& club = GalleryClub();
    auto& ladder = club.ladders.GetLadder(+type);
    UserInfo::Inst().account.accountID = ownAccount;
    club.ladders.seasonNo = 4;
    ladder.SetCurrRank(ownRank, points);
    ladder.expireSeason.Active(seasonLeft);
    club.placementMatchRec.Reset(type);
    for (int match = 1; match <= placed; ++match) club.placementMatchRec.Set(type, {match, match % 3, 0, 3, 4});
    MakeUpRankings();
    MakeUpRecords(ladder);
    return ladder;
}

template <LadderType type, int placed>
void ShowLobby(const Ref<SceneObject>& stage) {
    auto& ladder = MakeUpLadder(type, placed);
    if (type == LadderType::Highlight) ladder.SetCurrRank(41, 1740);
    UIResc screen(MyClubSceneUI::GetPath(MyClubSceneUI::UIType::VersusLobby));
    UIBase::MakeUI<MyClubVersusLobbySceneUI>(stage, screen)->Apply(ladder);
}

const bool showsLobbies[] = {ClubGallery::Add("LadderAction", ShowLobby<LadderType::Action, 5>),
                             ClubGallery::Add("LadderHighlight", ShowLobby<LadderType::Highlight, 5>),
                             ClubGallery::Add("LadderPlacement", ShowLobby<LadderType::Action, 3>)};

const bool showsBoxes[] = {
    ClubGallery::Add("LadderSearch",
                     [](auto&) { MyClubVersusMatchMakingUI::Open({}, MakeUpLadder(LadderType::Action, 5)); }),
    ClubGallery::Add(
        "LadderRanks",
        [](auto&) { MyClubVersusUserRankGradeBoxUI::OpenMyRank(MakeUpLadder(LadderType::Action, 5), MakeUpBest()); }),
    ClubGallery::Add("LadderGrades",
                     [](auto&) { MyClubVersusUserRankGradeBoxUI::OpenGrade(MakeUpLadder(LadderType::Action, 5)); }),
    ClubGallery::Add("LadderRecords",
                     [](auto&) {
                         MyClubVersusRecordBoxUI::Open(MakeUpLadder(LadderType::Action, 5));
                         WaitingUI::Break();  // nobody answers here
                         MyClubVersusRecordBoxUI::Shown()->object().GetBelow<MyClubVersusRecordUserRankUI>()->Refresh(
                             MakeUpBest());
                     }),
    ClubGallery::Add(
        "LadderWeekOver",
        [](auto&) {
            MyClubVersusSeasonRewardBoxUI::Open({LadderType::Action, 4, 3054, 7, 6, 2, 41, 14, 0, 0}, [] {});
        }),
    ClubGallery::Add("LadderWeekBegins",
                     [](auto&) { MyClubVersusSeasonStartBoxUI::Open(MakeUpLadder(LadderType::Action, 5)); }),
    ClubGallery::Add("LadderPromoted",
                     [](auto&) { MyClubVersusSeasonGradeChangeBoxUI::Open(MakeUpLadder(LadderType::Action, 5), 1); })};

const bool showsParts[] = {ClubGallery::Add("LadderPanel",
                                            [](const Ref<SceneObject>& stage) {
                                                auto& ladder = MakeUpLadder(LadderType::Action, 5);
                                                auto panel = UIBase::MakeUI<MyClubVersusModeInfoUI>(
                                                    stage, UIResc("MyClubVersus", "MyClubVersusModeInfoUI"));
                                                panel->pitcherWins = MakeUpLeaders(true);
                                                panel->homeruns = MakeUpLeaders(false);
                                                panel->Apply(ladder, false);
                                            }),
                           ClubGallery::Add("LadderGradeStep", [](const Ref<SceneObject>& stage) {
                               auto& ladder = MakeUpLadder(LadderType::Action, 5);
                               auto step = UIBase::MakeUI<MyClubVersusMatchMakingItemUI>(
                                   stage, UIResc("MyClubVersus", "MyClubVersusMatchMakingItemUI"));
                               step->Apply(ladder, ladder.gradeData() ? ladder.gradeData()->tid : 1);
                               step->Refresh(true, true);
                           })};
}  // namespace
