#include "cards/PlayerFactory.h"
#include "cards/tables/TeamListTBL.h"
#include "facts/challenge/ChallengeManager.h"
#include "facts/challenge/ChallengeTables.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/VIP.h"
#include "facts/match/TutorialMatchTables.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/season/tables/SeasonSettingDifficultTBL.h"
#include "facts/today/TodayModeManager.h"
#include "lobby/panels/MainMenuStadiumSlotUI.h"
#include "lobby/panels/MainMenuTodayPageUI.h"
#include "lobby/panels/MainMenuVersusProgressUnitUI.h"
#include "lobby/ranks/MainMenuModeInfoUI.h"
#include "runtime/draw/Texture.h"
#include "runtime/ui/Image.h"
#include "tests/lobby/Lobby.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppScene.h"
#include "ui/pictures/TeamArt.h"
#include "ui/style/UISprite.h"

namespace {
std::string Steps(const SceneObject& place) {
    std::string steps;
    for (auto& step : place.GetAllBelow<MainMenuVersusProgressUnitUI>())
        if (step->isShown())
            for (auto& [mark, name] : {std::pair('x', "Done"), std::pair('>', "Next"), std::pair('.', "ToCome")})
                if (step->object().FindBelow(name)->Active()) steps += mark;
    return steps;
}

struct ClubPanelTest : WithLobby {
    ClubPanelTest() : club(*DataCenter::Inst::myClubMgr) {
        SeasonSettingDifficultTBL::Inst().LoadText("2,Top league,0,144,0,0,0,0,0,0,0,0,0,0,9,1,1");
        club.createState = MyClub::CreateState::WasCreated;
        club.SetTeamGroupTID(4);
    }
    ~ClubPanelTest() override { SeasonSettingDifficultTBL::Inst().Destroy(); }
    const SceneObject& Panel() { return Drawn("MyClub"); }
    void SignPlayers() {
        for (int cardUID = 0; auto& row : TutorialMatchTeamLineupTBL::GetDatas(201903))
            club.roster->BuildToLineup(++cardUID, row.cardTID, row.lineupIndex, row.position);
    }

    MyClubManager& club;
};

struct TodayPanelTest : WithLobby {
    // One that is over, a draw, one being played, one called off, one to come.
    TodayPanelTest() : today(*DataCenter::Inst::todayMgr) {
        today.state.seasonStatus = Today::SeasonStatus::Start;
        auto side = [](int club, int score) -> Today::TeamInfo {
            return {201900 + club, club, TeamListTBL::GetData(201900 + club)->acePitcherTID, 0, score};
        };
        for (int game = 1; game <= 5; ++game)
            today.live.matchMgr.dic[ToText(game)] = {
                .matchNumber = game,
                .away = side(game + 5, 2),
                .home = side(game, game == 2 ? 2 : 5),
                .matchStartTime = Clock::Now() + TimeSpan::Of(game == 5 ? 2 : -2, 0, 0),
                .isMatchEnd = game <= 2,
                .isMatchCancel = game == 4};
    }
    const SceneObject& Panel() { return Drawn("Today"); }

    DataCenter::TodayModeManager& today;
};

using ChallengePanelTest = WithLobby;

struct ModeInfoTest : ClubPanelTest {
    const SceneObject& Info() { return *Driver::FindVisible("MainMenuModeInfoUI"); }
};
}  // namespace

TEST_F(ClubPanelTest, AClubShowsItsName) {
    EXPECT_TRUE(Shows(Panel(), "Highfell Kites"));
    EXPECT_FALSE(Shows(Panel(), "Your club"));
    DataCenter::Inst::contentsLockMgr->Merge(10000000, "Back at noon");
    EXPECT_TRUE(Shows(Panel(), "Your club")) << "while clubs are closed";
    EXPECT_FALSE(Shows(Panel(), "Found a club"));
}

TEST_F(ClubPanelTest, ASeasonShowsHowFarItIs) {
    struct {
        int series, round;
        const char* told;
        const char* steps;
    } cases[] = {{1, 86, "Game 86 of 144", ""},
                 {2, 3, "Game 144 of 144", ""},
                 {3, 1, "Wild card", ">.."},
                 {4, 3, "First round", "xx>.."},
                 {5, 5, "Playoff", "xxxx>"},
                 {6, 1, "Final", ">......"},
                 {7, 0, "The season is over", ""},
                 {0, 0, "A season awaits", ""},
                 {0, 1, "Champions", ""},
                 {0, 2, "Runners-up", ""},
                 {0, 7, "No. 7", ""}};
    for (auto& [series, round, told, steps] : cases) {
        club.briefSeasonInfo = {.seriesType = uint8_t(series), .leagueLevel = 2, .leagueRound = uint8_t(round)};
        auto& season = *Panel().FindBelow("Season");
        EXPECT_TRUE(Shows(season, told)) << series;
        EXPECT_EQ(Steps(season), steps) << series;
        Look(Format("season-{0}-{1}", series, round));
        EXPECT_EQ(Shows(season, Format("Best of 5: game {0}", round)), series == 4 || series == 5);
    }
}

TEST_F(ClubPanelTest, ALadderBeginsWithMatchesThatPlaceTheClub) {
    auto steps = [&] { return Steps(*Panel().FindBelow("Action")); };
    EXPECT_EQ(steps(), ">....");
    club.placementMatchRec.Set(MyClub::LadderType::Action, {.matchNo = 1, .result = 1});
    club.placementMatchRec.Set(MyClub::LadderType::Action, {.matchNo = 2, .result = 0});
    EXPECT_EQ(steps(), "xx>..");
    EXPECT_EQ(Steps(*Panel().FindBelow("Highlight")), ">....");

    for (int match = 3; match <= 5; ++match)
        club.placementMatchRec.Set(MyClub::LadderType::Action, {.matchNo = match, .result = 0});
    auto& ladder = club.ladders.action;
    ladder.SetCurrRank(37, 1284);
    for (auto& [days, week] : {std::pair(6, ">......"), std::pair(2, "xxxx>.."), std::pair(0, "xxxxxx>")}) {
        ladder.expireSeason.Active(days * 86400 + 60);
        EXPECT_EQ(steps(), week) << days << " days left";
    }
    EXPECT_TRUE(Shows(Panel(), "No. 37 · 1,284 points"));
    ladder.SetCurrRank(4711, 3);
    EXPECT_TRUE(Shows(Panel(), "Below 999 · 3 points"));
}

TEST_F(TodayPanelTest, TodaysGamesTellHowTheyStand) {
    auto page = UIBase::MakeUI<MainMenuTodayPageUI>(&lobby->object(), UIResc("MainMenu", "MainMenuTodayPageUI"));
    MainMenuTodayPageUI::PageData game{.leftTeam = {1, 0, 3},
                                       .rightTeam = {4, 0, 2},
                                       .startTime = DateTime::Of(2021, 5, 1, 18, 5),
                                       .stadiumTID = 200004};
    struct {
        bool isCanceled, isOnAir, isEnd;
        const char* told;
        const char* notTold;
    } cases[] = {{false, false, false, "18:05", "3 – 2"},
                 {false, true, false, "3 – 2", "18:05"},
                 {false, false, true, "3 – 2", "Live"},
                 {true, true, false, "Called off", "Live"}};
    for (auto& [isCanceled, isOnAir, isEnd, told, notTold] : cases) {
        game.isCanceled = isCanceled;
        game.isOnAir = isOnAir;
        game.isEnd = isEnd;
        page->Apply(game);
        Frames(1);
        EXPECT_TRUE(Shows(page->object(), told)) << told;
        EXPECT_FALSE(Shows(page->object(), notTold)) << told;
        EXPECT_TRUE(Shows(page->object(), "Kite Hill"));
    }
}

TEST_F(ClubPanelTest, ItsOverallAndItsSeasonCountUp) {
    auto digit = [&](const char* name) { return lobby->object().FindBelow(name)->Get<Image>(); };
    auto digits = Manage::Utility::GetTeamOverallNumber("4");
    auto shown = [&](const char* name) {
        auto place = [](const auto& sprite) { return sprite->area.min.x; };
        return int(std::ranges::find(digits, place(digit(name)->GetSprite()), place) - digits.begin());
    };
    Panel();
    EXPECT_FALSE(digit("Ones")->isShown()) << "nobody plays for it";

    SignPlayers();
    club.briefSeasonInfo = {.seriesType = 1, .leagueLevel = 2, .leagueRound = 72};
    auto bar = Panel().FindBelow("Season")->GetBelow<Slider>();
    Seconds(0.2f);
    EXPECT_LT(shown("Tens") * 10 + shown("Ones"), club.mainRosterOverall());
    EXPECT_LT(bar->Value(), 0.4f);
    Seconds(0.5f);
    EXPECT_EQ(shown("Tens") * 10 + shown("Ones"), club.mainRosterOverall());
    EXPECT_FLOAT_EQ(bar->Value(), 0.5f);
}

TEST_F(ClubPanelTest, AWholeLobbyAtItsBest) {
    SignPlayers();
    club.SetTeamGroupTID(1);
    club.briefSeasonInfo = {.seriesType = 1, .leagueLevel = 2, .leagueRound = 86};
    for (int match = 1; match <= 5; ++match)
        club.placementMatchRec.Set(MyClub::LadderType::Action, {.matchNo = match, .result = 0});
    club.placementMatchRec.Set(MyClub::LadderType::Highlight, {.matchNo = 1, .result = 0});
    club.ladders.action.SetCurrRank(37, 1284);
    club.ladders.action.expireSeason.Active(2 * 86400 + 60);
    DataCenter::Inst::vip->Set(1, 11, 12, 86400);
    ShopManager::Inst().conditionMgr.Add(Offer(600));
    OfferVideo(2, 0, 0);
    auto& all = *Drawn("MyClub").parent();
    for (auto* text : {"Saltmere Lanterns", "Top league", "No. 37 · 1,284 points", "Placement matches", "Offers"})
        EXPECT_TRUE(Shows(all, text)) << text;
    Look("club");
}

TEST_F(TodayPanelTest, ItsPagesStayAndFollowTheScores) {
    auto pages = Panel().GetAllBelow<MainMenuTodayPageUI>();
    ASSERT_EQ(pages.size(), 5u);
    for (int game = 1; game <= 5; ++game) Look(Format("today-{0}", game)), Seconds(5);

    today.live.matchMgr.dic["3"].away.score = 9;
    EXPECT_EQ(Panel().GetAllBelow<MainMenuTodayPageUI>(), pages);
    EXPECT_TRUE(Shows(pages[2]->object(), "9 – 5"));
    EXPECT_TRUE(Shows(pages[0]->object(), "Final"));

    today.state.seasonStatus = Today::SeasonStatus::End;
    EXPECT_TRUE(Shows(Panel(), "No games today"));
    Look("today-none");
    today.state.seasonStatus = Today::SeasonStatus::Start;
    today.live = {};
    EXPECT_TRUE(Shows(Panel(), "No games today"));
}

TEST_F(TodayPanelTest, ThePickStaysUntilTheDayIsSettled) {
    today.state.currState = Today::LiveMatchStatus::Predictable;
    EXPECT_TRUE(Shows(Panel(), "Pick your player of the day") && Shows(Panel(), "Who wins today? Call the games"));
    today.state.currState = Today::LiveMatchStatus::Settlement;
    EXPECT_TRUE(Shows(Panel(), "Pick your player of the day") && Shows(Panel(), "You called no game"));
    today.common.todayChoice.cardTID = TeamListTBL::GetData(201904)->aceBatterTID;
    auto name = PlayerFactory::BuildNewCard(today.common.todayChoice.cardTID)->name();
    today.pick.userPoint = 12;
    EXPECT_TRUE(Shows(Panel(), name + ", Kites\nYour week: 12 points"));
    Look("today-pick");
    today.state.currState = Today::LiveMatchStatus::MatchProgress;
    EXPECT_TRUE(Shows(Panel(), "Your pick: " + name + ", Kites"));
}

TEST_F(TodayPanelTest, OnlyAWinnerIsAHit) {
    using enum MainMenuStadiumSlotUI::State;
    auto states = [&] {
        std::vector<MainMenuStadiumSlotUI::State> all;
        for (auto& slot : Panel().GetAllBelow<MainMenuStadiumSlotUI>())
            if (slot->isShown()) all.push_back(slot->state());
        return all;
    };
    EXPECT_TRUE(states().empty()) << "he is asked for them instead";
    for (auto [game, team] : {std::pair("1", 201901), {"2", 201907}, {"3", 201908}, {"4", 201904}})
        today.live.matchPredictMgr.dic[game].predictTeamID = team;
    EXPECT_EQ(states(), (std::vector{Selected, Selected, Selected, Selected, None}));
    EXPECT_TRUE(Shows(Panel(), "Moon"));
    today.state.currState = Today::LiveMatchStatus::Settlement;
    EXPECT_EQ(states(), (std::vector{Successed, Failed, Failed, Failed, None}));
    Seconds(7.5f);
    Look("today-predictions");
    today.live.matchMgr.dic.erase("5");
    EXPECT_EQ(states().size(), 4u);
}

TEST_F(ChallengePanelTest, ItNamesWhomThereIsToBeat) {
    EXPECT_TRUE(Shows(Drawn("Challenge"), "Who is the best?"));
    RankBreakerStandardTBL::Inst().LoadText("1,,0,929043");
    ChallengeManager::Inst().weeks.mainRanker = {12, 1, 3, "J. Ashgrove"};
    auto& panel = Drawn("Challenge");
    for (auto* text : {"Week 12", "No. 3", "J. Ashgrove waits for you"}) EXPECT_TRUE(Shows(panel, text)) << text;
    EXPECT_FALSE(Shows(panel, "Who is the best?"));
    Look("challenge");
    ChallengeManager::Inst().Initialize();
    RankBreakerStandardTBL::Inst().Destroy();
}

TEST_F(ModeInfoTest, ALadderShowsItsBestAndLeadsIntoTheClub) {
    SignPlayers();
    const std::string overall = ToText(club.mainRosterOverall());
    club.mainMenuInfo = {.myActionRank = 37};
    for (int place = 0; auto* name : {"Maple", "Old Barn", "Slugger", "Kim"})
        ++place, club.mainMenuInfo.rankers.Add(1, {.accountID = place, .accountName = name, .ranking = place});
    Panel();
    Touch("Highlight/Ladder");
    for (std::string text : {"No. 37", "–", overall.c_str(), "Maple", "An open place"})
        EXPECT_TRUE(Shows(Info(), text)) << text;
    EXPECT_FALSE(Shows(*Info().FindBelow("Ranker0"), "1")) << "a medal";
    EXPECT_TRUE(Shows(*Info().FindBelow("Ranker3"), "4"));
    Look("info-club");
    Touch("RankTab0");
    EXPECT_FALSE(Sees("Ranker0")) << "the service told nothing of that ladder";

    AppMaster::OnBack();
    EXPECT_FALSE(Sees("MainMenuModeInfoUI"));
    Touch("Action/Ladder");
    Screen::Update();
    Tap(*Driver::FindVisible("button_Enter"));
    EXPECT_EQ(AppScene::sceneType(), SceneType::MyClubScene);
}

TEST_F(ModeInfoTest, EachModeHasItsOwnFacts) {
    using Contents = MainMenuPanelUI::Contents;
    DataCenter::Inst::quickMatchMgr->mainMenuInfo = {201904, 31, 201901, 0, 62.5f, 3.456f};
    club.createState = MyClub::CreateState::NotCreate;
    Panel();
    Touch("button_Facts");
    auto info = Info().Get<MainMenuModeInfoUI>();
    struct {
        Contents content;
        std::vector<const char*> told, notTold;
    } cases[] = {{Contents::QuickMatch, {"Highfell Kites", "31 games", "Wins .625", "–", "3.46"}, {"An open place"}},
                 {Contents::League, {"Best streak", "–", "Players", "An open place"}, {"31 games"}},
                 {Contents::EventMatch, {"Next cup", "Custom", "5"}, {"Best streak"}},
                 {Contents::Challenge, {"Today's ranker"}, {"Next cup", "Custom"}},
                 {Contents::MyClub, {"Your club"}, {"Team overall", "Action"}}};
    for (auto& [content, told, notTold] : cases) {
        info->SetContentsNo(content);
        info->ApplyMainInfo();
        for (auto* text : told) EXPECT_TRUE(Shows(Info(), text)) << text;
        for (auto* text : notTold) EXPECT_FALSE(Shows(Info(), text)) << text;
        Look(Format("info-{0}", content));
    }
}

TEST_F(ModeInfoTest, AButtonLooksPressedOnlyWhenTheFingerStays) {
    auto& ladder = *Panel().FindBelow("Action");
    auto color = [face = ladder.FindBelow("face")->Get<Graphic>()] { return face->GetColor(); };
    Screen::Update();
    Color resting = color();
    Press(MiddleOf(ladder));
    Seconds(0.1f);
    EXPECT_EQ(color(), resting);
    Seconds(0.1f);
    EXPECT_NE(color(), resting);
    Touches::Release();
    EXPECT_EQ(color(), resting);
}
