#include <gmock/gmock.h>

#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/utility/StatUtility.h"
#include "cardviews/card/PlayerCard.h"
#include "cardviews/lineup/LineupBoxUI.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "cardviews/lineup/LineupOfferUI.h"
#include "cardviews/lineup/LineupPlace.h"
#include "cardviews/lineup/change/LineupChangeAttributeUI.h"
#include "cardviews/lineup/formation/FormationListUI.h"
#include "cardviews/lineup/inven/InvenLineupCardSetUI.h"
#include "cardviews/lineup/list/LineupManageCardUI.h"
#include "cardviews/lineup/list/LineupManageGraphUI.h"
#include "cardviews/lineup/list/LineupManageListUI.h"
#include "cardviews/lineup/list/LineupManageSubLitUI.h"
#include "cardviews/lineup/manage/LineupManageUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Touches.h"
#include "tests/lobby/Lobby.h"
#include "ui/widgets/motion/TweenValue.h"

OTHER_POPUPS(LineupChangeUI)

using LineupUI::MainTab;
using LineupUI::SubTab;

namespace {
// A club as it is founded, and a card of every ninth design in its inventory.
struct LineupScreensTest : WithLobby {
    LineupScreensTest() {
        lobby->SetActive(false);
        roster = RosterFactory::BuildRoster_MyClubSelectTeam(MyClubCreateTeamLineupTBL::GetDatas().front().teamTID);
        auto designs = PlayerTBL::GetDatas();
        for (size_t i = 0; i < designs.size(); i += 9) roster->BuildToInven(int(i + 1), designs[i].cardTID);
        roster->ResetInvenMaxCount(roster->invenCount());
        info->teamRoster = roster;
        info->mainTab = MainTab::Batter;
    }
    template <class T>
    static Ref<T> Make(const char* name) {
        return UIBase::MakeUI<T>(&MainUI::Layer(1), UIResc("Lineup", name));
    }
    Ref<LineupManageUI> Opened(SubTab subTab) {
        info->subTab = subTab;
        auto screen = Make<LineupManageUI>("LineupManageUI");
        screen->Apply(info);
        return screen;
    }
    Shared<PlayerBase> Batter(int slot) const { return roster->FindCardByLineupIndex(slot, false); }
    Shared<PlayerBase> At(PlayerPosition position) const {
        PlayerList batters = roster->GetMainRosterBatters();
        return *std::ranges::find(batters, position, &PlayerBase::position);
    }
    static bool IsSwapOffered() { return MainUI::IsActiveUI(UI::LineupChangeUI); }

    Shared<Roster> roster;
    Shared<LineupUI::SetInfo> info = MakeShared<LineupUI::SetInfo>();
};
}  // namespace

TEST_F(LineupScreensTest, TwoPicksOfferTheirSwapInEitherOrder) {
    auto screen = Opened(SubTab::Inventory);
    std::vector<int> asked;
    info->changeInfo.onSwapPlayer = [&](auto&&, int srcUID, RosterType src, int dstUID, RosterType dst) {
        asked = {srcUID, +src, dstUID, +dst};
    };
    screen->OnSelectPlayer(Batter(0));
    screen->OnSelectPlayer(Batter(0));
    EXPECT_EQ(info->srcUniqueID(), 0);

    auto spare = screen->subList()->filteredList().front();
    screen->OnSelectSubPlayer(spare);
    EXPECT_FALSE(IsSwapOffered());
    screen->OnSelectPlayer(Batter(2));
    ASSERT_TRUE(IsSwapOffered());
    Seconds(0.3f);
    EXPECT_FALSE(Sees("SwapPositions"));
    Touch("SwapPlayers");
    EXPECT_THAT(asked,
                testing::ElementsAre(Batter(2)->cardUID, +RosterType::Lineup, spare->cardUID, +RosterType::Inven));
    EXPECT_TRUE(IsSwapOffered());  // until its owner has decided

    MainUI::Shuts();
    EXPECT_EQ(info->srcUniqueID() + info->dstUniqueID(), 0);
    screen->OnSelectPlayer(Batter(0));
    screen->OnSelectPlayer(Batter(1));
    Seconds(0.3f);
    EXPECT_TRUE(Sees("SwapPositions"));
}

TEST_F(LineupScreensTest, WhoIsBetterThanOneWhoPlaysIsOfferedUntilTheyHaveGrown) {
    DataCenter::Inst::myClubMgr->roster = roster;
    info->offersReserves = true;
    auto screen = Opened(SubTab::Graph);
    EXPECT_TRUE(Sees("button_PutIn"));
    EXPECT_FALSE(Sees("SwapHint"));

    for (auto& own : roster->GetMainRosterPlayers())
        for (int part = 0; part < +PlayerDetailStat::Max; ++part) own->baseStatus()->Set(PlayerDetailStat(part), 120);
    screen->Refresh();
    EXPECT_FALSE(Sees("button_PutIn"));
    EXPECT_TRUE(Sees("SwapHint"));
}

TEST_F(LineupScreensTest, NobodyIsOfferedOnceTheBestPlay) {
    LineupOptimizer::Lineup best;
    std::vector<int> farm;
    ASSERT_TRUE(LineupOptimizer::AllOptimize(best, farm, roster->GetPlayers(), {}, true));
    roster->MoveInvenAll();
    for (auto& place : best) ASSERT_TRUE(roster->MoveInvenToLineup(place.cardUID(), place.lineupIndex, place.position));
    DataCenter::Inst::myClubMgr->roster = roster;
    info->offersReserves = true;
    Opened(SubTab::Graph);
    EXPECT_FALSE(Sees("button_PutIn"));
}

TEST_F(LineupScreensTest, WhoeverATeamDeckNeedsIsNotOfferedToGo) {
    DataCenter::Inst::myClubMgr->roster = roster;
    const PlayerList starters = LineupUI::PlayersAt(*roster, PlayerPosition::SP);
    const auto isStarter = [](auto& card) { return card.IsMainPos(PlayerPosition::SP); };
    const auto star = roster->GetPlayers(isStarter, RosterType::Inven).front();
    for (int part = 0; part < +PlayerDetailStat::Max; ++part) star->baseStatus()->Set(PlayerDetailStat(part), 120);
    info->offersReserves = true;
    auto screen = Opened(SubTab::Graph);
    auto offer = screen->object().GetBelow<LineupOfferUI>();
    auto gain = [&] { return offer->object().FindBelow("Gain")->Get<Text>()->GetText(); };

    TeamDeckListTBLData pair{.name = "Old Friends"};
    pair.conditions[0] = {+TeamDeck::ConditionType::PlayerTID, {starters[0]->playerTID()}, 1};
    TeamDeckStorageItem deck;
    deck.Set(&pair, {.isSatisfied = true});
    TeamDeckSlot& slot = *BuffManager::Decks().slotGroup[1];
    slot.Equip(deck);
    offer->Apply({star});
    EXPECT_TRUE(offer->isOffering());
    EXPECT_THAT(gain(), testing::EndsWith(starters[1]->name()));

    for (size_t i = 0; i < starters.size(); ++i)
        pair.conditions[i] = {+TeamDeck::ConditionType::PlayerTID, {starters[i]->playerTID()}, 1};
    offer->Apply({star});
    EXPECT_TRUE(offer->isOffering());
    EXPECT_THAT(gain(), testing::EndsWith(". Old Friends is lost"));
    offer->Apply({star, starters[0]});
    EXPECT_FALSE(offer->isOffering());

    // The others lose more by it than a little better pitcher brings.
    auto isRich = [](auto& each) { return each.statUnit() && each.statUnit()->Get(PlayerStat::D_Defense) > 4; };
    pair.TID = std::ranges::find_if(TeamDeckListTBL::GetDatas(), isRich)->TID;
    const int needed = starters[0]->overall() + 2;
    for (int part = 0; part < +PlayerDetailStat::Max; ++part) star->baseStatus()->Set(PlayerDetailStat(part), needed);
    offer->Apply({star});
    EXPECT_THAT(gain(), testing::EndsWith(", but Old Friends is lost"));

    // What a deck will add to him counts as well as what it adds to the others.
    pair.conditions = {{{+TeamDeck::ConditionType::PlayerTID, {star->playerTID()}}}};
    BuffManager::Decks().SetTargetPlayers(roster->GetMainRosterPlayers());
    star->MyClubInfoInit();
    for (int part = 0; part < +PlayerDetailStat::Max; ++part)
        star->baseStatus()->Set(PlayerDetailStat(part), starters[0]->overall());
    offer->Apply({star});
    EXPECT_TRUE(offer->isOffering());
    auto reserve = Make<LineupManageCardUI>("LineupManageSubCardUI");
    info->Pick(starters[0]);
    reserve->Apply(*info, star, false);
    EXPECT_TRUE(Shows(reserve->object(), Format("+{0} overall", LineupUI::SwapFor(star, *roster).gain)));
    slot.Unequip();
    offer->Apply({star});
    EXPECT_FALSE(offer->isOffering());
}

TEST_F(LineupScreensTest, WhoOnlyLooksPicksNothing) {
    info->isViewMode = true;
    auto screen = Opened(SubTab::Inventory);
    screen->OnLogPressPlayer(Batter(0));
    screen->OnSelectPlayer(Batter(1));
    screen->OnSelectSubPlayer(screen->subList()->filteredList().front());
    EXPECT_EQ(info->srcUniqueID() + info->dstUniqueID(), 0);
}

TEST_F(LineupScreensTest, TheOverallFollowsASwapAlsoWhenThePopupWasClosedBeforeTheAnswer) {
    auto screen = Opened(SubTab::Inventory);
    auto best = screen->subList()->filteredList().front();
    for (int part = 0; part < +PlayerDetailStat::Max; ++part) best->baseStatus()->Set(PlayerDetailStat(part), 120);
    auto overall = [&] { return Manage::Utility::GetAVGOverall(roster->GetMainRosterPlayers()); };
    int before = overall();
    screen->OnSelectPlayer(Batter(13));
    screen->OnSelectSubPlayer(best);
    MainUI::Shuts();

    ASSERT_TRUE(roster->SwapPlayer(Batter(13)->cardUID, RosterType::Lineup, best->cardUID, RosterType::Inven));
    LineupChangeUI::Close(true);
    ASSERT_GT(overall(), before);
    EXPECT_TRUE(Shows(*screen->object().FindBelow("TeamOverall"), ToText(overall())));
    EXPECT_EQ(screen->lineupList()->items().back()->cardUI->player(), best);
}

TEST_F(LineupScreensTest, TheOverallFollowsACardThatGrowsAndThePickStays) {
    auto screen = Opened(SubTab::Graph);
    auto overall = [&] { return Manage::Utility::GetAVGOverall(roster->GetMainRosterPlayers()); };
    int before = overall();
    screen->OnLogPressPlayer(Batter(0));
    for (int part = 0; part < +PlayerDetailStat::Max; ++part) Batter(0)->baseStatus()->Set(PlayerDetailStat(part), 120);

    screen->Refresh();
    ASSERT_GT(overall(), before);
    EXPECT_TRUE(Shows(*screen->object().FindBelow("TeamOverall"), ToText(overall())));
    EXPECT_EQ(info->srcUniqueID(), Batter(0)->cardUID);
}

TEST_F(LineupScreensTest, AFastWheelMovesTheSpareCardsOnByOneANotchAndANewOneLeavesThemThere) {
    constexpr size_t notches = 15;
    auto screen = Opened(SubTab::Inventory);
    Frames(2);
    auto reserves = screen->object().FindBelow("Reserves");
    const Box window = reserves->rect()->WorldBox();
    auto firstShown = [&] {
        auto card = Screen::At({window.min.x + window.size().x / 20, window.center().y});
        return card->GetAbove<LineupManageCardUI>()->player();
    };
    Touches::Move(window.center());
    for (size_t i = 0; i < notches; ++i) {
        Touches::Wheel({0, -1});
        Frames(1);
    }
    Frames(30);
    const auto shown = firstShown();
    EXPECT_EQ(shown, screen->subList()->filteredList().at(notches));

    const size_t before = screen->subList()->filteredList().size();
    roster->BuildToInven(99999, screen->subList()->filteredList().back()->cardTID());
    screen->Refresh();
    Frames(2);
    EXPECT_EQ(screen->subList()->filteredList().size(), before + 1);
    EXPECT_EQ(firstShown(), shown);
}

TEST_F(LineupScreensTest, APickedFielderLeavesOnlyThoseWhoCanTakeHisPosition) {
    auto screen = Opened(SubTab::Inventory);
    const PlayerList& shown = screen->subList()->filteredList();
    PlayerList all = roster->GetInvenBatters();
    auto able = std::ranges::count_if(all, [](auto& card) { return card->IsPlayerablePosition(PlayerPosition::C); });
    ASSERT_LT(able, all.size());

    screen->OnLogPressPlayer(At(PlayerPosition::C));
    EXPECT_EQ(shown.size(), able);
    EXPECT_TRUE(Shows(screen->object(), "Can play C"));
    screen->OnLogPressPlayer(Batter(9));
    EXPECT_EQ(shown.size(), all.size());
    screen->OnLogPressPlayer(At(PlayerPosition::DH));
    EXPECT_TRUE(Shows(screen->object(), "All batters"));

    info->currentSort = LineupUI::PlayerSort::Stat_2;
    screen->OnMainTabChange(MainTab::Pitcher);
    EXPECT_EQ(info->srcUniqueID(), 0);
    EXPECT_EQ(info->currentSort, LineupUI::PlayerSort::Overall);
    EXPECT_EQ(shown.size(), roster->GetInvenPitchers().size());
}

TEST_F(LineupScreensTest, WhoeverChangesPlacesLandsOnHisOwnAlsoWhenItIsDrawnAgain) {
    auto screen = Opened(SubTab::Graph);
    Frames(60);
    ASSERT_TRUE(roster->SwapPlayer(Batter(0)->cardUID, RosterType::Lineup, Batter(1)->cardUID, RosterType::Lineup));
    for (int draws = 0; draws < 2; ++draws) {
        screen->Refresh();
        auto& row = *screen->lineupList()->items().front();
        EXPECT_EQ(row.cardUI->player(), Batter(0));
        EXPECT_GT(row.cardUI->normalCardUI()->object().Scale().x, 1);
        EXPECT_TRUE(row.graphUI->object().GetBelow<TweenValue>()->isPlaying());
    }
}

TEST_F(LineupScreensTest, CardsThatAreNotAboveTheLimitsAreMarked) {
    auto list = Opened(SubTab::Graph)->lineupList();
    auto& first = *list->items().front()->cardUI;
    const PlayerBase& card = *first.player();
    EXPECT_TRUE(first.isWithinLimits());
    list->SetValidLimit(card.overall(), -1);
    EXPECT_FALSE(first.isWithinLimits());
    list->SetValidLimit(card.overall() - 1, card.cardKindTID());
    EXPECT_FALSE(first.isWithinLimits());
    EXPECT_TRUE(Shows(first.object(), "Not allowed"));
}

TEST_F(LineupScreensTest, AGridKeepsItsChoiceOverASortButNotOverAFilter) {
    auto grid = Make<InvenLineupUI>("SecondLineupUI");
    auto choice = MakeShared<InvenLineupUI::SetInfo>();
    choice->teamRoster = roster;
    PlayerList held;
    choice->onLongPressPlayer = [&](Shared<PlayerBase> card) { held.push_back(card); };
    grid->Apply(choice);
    auto first = grid->filteredList()[0], second = grid->filteredList()[1];
    auto twin = roster->BuildToInven(99999, first->cardTID());

    for (auto& card : {first, second, twin}) grid->OnSelectPlayer(card);
    EXPECT_THAT(choice->filterSelList(), testing::ElementsAre(second));
    grid->OnSelectPlayer(twin);
    grid->OnStatSort(3);
    EXPECT_THAT(choice->selectedList, testing::ElementsAre(first, second));
    grid->OnFilter(LineupUI::InvenFilter::SP);
    EXPECT_TRUE(choice->selectedList.empty());
    EXPECT_EQ(choice->currentStatSort, 0);

    choice->isMultiSelect = false;
    for (auto& card : {first, second, second}) grid->OnLongPress(card);
    EXPECT_THAT(choice->selectedList, testing::ElementsAre(second));
    EXPECT_THAT(held, testing::ElementsAre(first, second, nullptr));
}

TEST_F(LineupScreensTest, AFarmShowsItsCardsThenItsFreePlaces) {
    roster->ResetStorageMaxCount(10);
    for (int i = 0; i < 4; ++i) roster->BuildToStorage(90000 + i, Batter(i)->cardTID());
    auto grid = Make<InvenLineupUI>("SecondLineupUI");
    auto choice = MakeShared<InvenLineupUI::SetInfo>();
    *choice = {.rosterType = RosterType::Storage, .teamRoster = roster};
    grid->Apply(choice);
    std::string places;
    for (auto& place : grid->object().GetAllBelow<InvenLineupCardUI>())
        if (place->isShown()) places += place->player() ? '#' : '.';
    EXPECT_EQ(places, "####......");
}

TEST_F(LineupScreensTest, TheFormationForgetsTheTeamBefore) {
    auto page = Make<FormationViewUI>("FormationViewUI");
    auto view = MakeShared<FormationViewUI::SetInfo>();
    *view = {.teamRoster = roster, .mainTab = MainTab::Batter};
    page->Apply(view);
    FormationCardUI& leftField = *page->list()->uiBatters[0];
    auto fielder = At(PlayerPosition::LF);
    EXPECT_EQ(leftField.player(), fielder);
    EXPECT_TRUE(Shows(leftField.object(), ToText(fielder->overall())));

    roster->RemoveCard(fielder->cardUID);
    page->Apply(view);
    EXPECT_FALSE(Shows(leftField.object(), ToText(fielder->overall())));
}

TEST_F(LineupScreensTest, TheBoxOffersOnlyItsTabsAndRemembersThem) {
    auto box = LineupBoxUI::setInfo();
    int closed = 0;
    box->teamRoster = roster;
    box->isSeconds = false;
    box->activePage = LineupBoxUI::Page::SecondLineup;
    box->onClose = [&] { ++closed; };
    EXPECT_EQ(LineupBoxUI::Open(box)->page(), LineupBoxUI::Page::Management);
    LineupBoxUI::Close();
    LineupBoxUI::Close();
    EXPECT_EQ(closed, 1);

    ASSERT_EQ(LineupBoxUI::setInfo(), box);
    box->Reset();
    EXPECT_FALSE(box->isSeconds);
    box->teamRoster = roster;
    box->activePage = LineupBoxUI::Page::Formation;
    box->formationInfo->isMyPlayer = true;
    EXPECT_EQ(LineupBoxUI::Open(box)->page(), LineupBoxUI::Page::Formation);
    EXPECT_FALSE(Sees("Bonuses"));
}

TEST(LineupChangeAttributeTest, ASkillHasTheColourOfThoseItIsFor) {
    using enum ColorUnit::State;
    for (auto [condition, value, color] : {std::tuple(2, 0, Custom0),
                                           {2, 1, Custom2},
                                           {3, 1, Custom0},
                                           {3, 12, Custom0},
                                           {3, 0, Custom1},
                                           {3, 13, Custom1},
                                           {3, 14, Custom2},
                                           {1, 12, Custom2}})
        EXPECT_EQ(LineupChangeAttributeItem::ColorOf({.condition = condition, .conditionValue = value}), color)
            << condition << " " << value;
}
