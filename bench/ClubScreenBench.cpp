/*
 * Times the club's screens from template to first frame, the scrolling of card lists, and the
 * evaluation of decks, against one club that FillClub fills to its limits. The scene screens go
 * through OpenClubScreen, which takes the type that gives the template's path and the method that
 * fills the screen. Two scrolling benchmarks build their view once and hand it to ScrollCards,
 * whose loop only moves it. Those that show UI end by destroying it and clearing the stage, so the
 * next one starts without it.
 */
#include <benchmark/benchmark.h>

#include "cards/tables/PlayerTBL.h"
#include "cardviews/detail/PlayerDetailBoxUI.h"
#include "cardviews/lineup/inven/InvenLineupUI.h"
#include "cardviews/lineup/manage/LineupManageUI.h"
#include "cardviews/select/SmallCardListBoxUI.h"
#include "club/deck/TeamManageTeamDeckUI.h"
#include "club/deck/setting/TeamDeckSettingBoxUI.h"
#include "club/equipment/screens/TeamManageOptionSceneUI.h"
#include "club/menu/MyClubMainMenuSceneUI.h"
#include "club/scene/MyClubSceneUI.h"
#include "club/staff/screens/TeamManageStaffSceneUI.h"
#include "club/team/TeamManageLineupSceneUI.h"
#include "club/team/TeamManageStorageManageSceneUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/MyClubCreateTeamTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/match/RosterFactory.h"
#include "foundation/AppString.h"
#include "foundation/app/AppData.h"
#include "foundation/app/DataCenter.h"
#include "runtime/base/Clock.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/ScrollRect.h"
#include "ui/MainUI.h"
#include "ui/widgets/scroll/InfiniteScrollRect.h"

OTHER_POPUPS(PlayerDetailBoxUI, TeamDeckSettingBoxUI, MyClubScene)

namespace {
// A club whose farm and inventory are as large as they get, and full.
void FillClub() {
    constexpr int inventory = 300, farm = 50, coach = 15;
    Clock::DriveByFrames(Clock::UtcNow());
    AppString::Initialize();
    AppData::Initialize();
    auto& club = *DataCenter::Inst::myClubMgr;
    auto& team = MyClubCreateTeamTBL::GetDatas().front();
    club.SetTeamGroupTID(team.teamGroupTID);
    // A new roster on every call, so cards from an earlier benchmark do not pile up. The limits
    // and cards below are set on the roster itself and have to come after this.
    club.roster = RosterFactory::BuildRoster_MyClubSelectTeam(team.TID);
    club.ApplyTeamHeadCoach(coach, 3600);
    // Both limits are set before the cards go in, so that there is room for them.
    club.roster->ResetInvenMaxCount(inventory);
    club.roster->ResetStorageMaxCount(farm);
    auto designs = PlayerTBL::GetDatas();
    // UIDs 1 to 50 go to the farm and 51 to 350 to the inventory. Designs are taken in turn, and
    // the remainder starts the table over if it has fewer rows than there are cards.
    for (int UID = 1; UID <= inventory + farm; ++UID) {
        const int design = designs[size_t(UID) % designs.size()].cardTID;
        (UID <= farm ? club.roster->BuildToStorage(UID, design) : club.roster->BuildToInven(UID, design))
            ->MyClubInfoInit();
    }
    // Has to follow the replacement of the roster, since the decks are to count the players of the
    // new one.
    BuffManager::Decks().SetTargetPlayers(club.roster->GetMainRosterPlayers());
}

// From its template to its first frame, as on the first visit.
template <class ScreenUI>
void OpenClubScreen(benchmark::State& state, MyClubSceneUI::UIType type, void (ScreenUI::*apply)()) {
    // Filled once and outside the loop, so the result holds only the cost of the screen.
    FillClub();
    for (auto _ : state) {
        auto screen = MainUI::Open<ScreenUI>(UI::MyClubScene, UIResc(MyClubSceneUI::GetPath(type)));
        (screen.get()->*apply)();
        Stage::Frame(0);
        Screen::Update();
        // Without this the next pass would not start from a closed screen. The removal is part of
        // the time.
        MainUI::RemoveUI(UI::MyClubScene);
    }
    MainUI::Destroy();
    Stage::Clear();
}

void OpenClubMenu(benchmark::State& state) {
    // ScreenUI is deduced from the method, while the template's path comes from the type. The two
    // must belong to the same screen, and the compiler does not notice if they do not.
    OpenClubScreen(state, MyClubSceneUI::UIType::MainMenu, &MyClubMainMenuSceneUI::ApplyPanels);
}
BENCHMARK(OpenClubMenu)->Unit(benchmark::kMillisecond);

void OpenClubLineup(benchmark::State& state) {
    OpenClubScreen(state, MyClubSceneUI::UIType::TeamManageLineup, &TeamManageLineupSceneUI::Apply);
}
BENCHMARK(OpenClubLineup)->Unit(benchmark::kMillisecond);

void OpenClubFarm(benchmark::State& state) {
    OpenClubScreen(state, MyClubSceneUI::UIType::TeamManageStorageManage, &TeamManageStorageManageSceneUI::Apply);
}
BENCHMARK(OpenClubFarm)->Unit(benchmark::kMillisecond);

void OpenClubDecks(benchmark::State& state) {
    OpenClubScreen(state, MyClubSceneUI::UIType::TeamDeck, &TeamManageTeamDeckUI::Apply);
}
BENCHMARK(OpenClubDecks)->Unit(benchmark::kMillisecond);

void OpenDeckChoice(benchmark::State& state) {
    FillClub();
    for (auto _ : state) {
        // The box has its own Open, which wants a slot group, so this does not go through
        // OpenClubScreen. The index counts from zero and takes the second group.
        TeamDeckSettingBoxUI::Open({BuffManager::Decks().slotGroup[1]});
        Stage::Frame(0);
        Screen::Update();
        MainUI::RemoveUI(UI::TeamDeckSettingBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(OpenDeckChoice)->Unit(benchmark::kMillisecond);

// After every change to the lineup.
void EvaluateDecks(benchmark::State& state) {
    FillClub();
    // Nothing is opened here, so there is neither a frame to run nor anything to destroy
    // afterwards. The roster stays the same from pass to pass.
    for (auto _ : state) BuffManager::Decks().Update();
}
BENCHMARK(EvaluateDecks)->Unit(benchmark::kMillisecond);

// With all its pages, as on the first long press.
void OpenCardDetail(benchmark::State& state) {
    FillClub();
    // front() needs at least one card, and FillClub has put 300 into the inventory.
    auto card = DataCenter::Inst::myClubMgr->roster->GetInvenPlayers().front();
    for (auto _ : state) {
        PlayerDetailBoxUI::Open({.isMyPlayer = true, .pBase = card});
        Stage::Frame(0);
        Screen::Update();
        MainUI::RemoveUI(UI::PlayerDetailBoxUI);
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(OpenCardDetail)->Unit(benchmark::kMillisecond);

// A frame of a fling through the whole inventory, eight cards to a row.
void CardListScrolls(benchmark::State& state) {
    constexpr float fling = 40;  // units a frame
    FillClub();
    auto cards = DataCenter::Inst::myClubMgr->roster->GetInvenPlayers();
    // Opened once, before the loop, so only the scrolling is timed.
    auto box = SmallCardListBoxUI::Open({.isMyPlayer = true, .lstPlayerBase = cards});
    auto list = box->object().GetBelow<ScrollRect>();
    for (auto _ : state) {
        // Added to the present position, so the list moves on by 40 units a pass.
        list->SetContentPosition(list->content->Position() + Vec2(0, fling));
        // The normalized height falls to 0 at the bottom. Close to it the list jumps back to the
        // top, or a long run would mostly time a list that stands still at its end.
        if (list->NormalizedPosition().y <= 0.01f) list->ScrollToTop();
        Stage::Frame(0);
        Screen::Update();
    }
    MainUI::Destroy();
    Stage::Clear();
}
BENCHMARK(CardListScrolls)->Unit(benchmark::kMicrosecond);
void OpenClubOptions(benchmark::State& state) {
    // Any method that takes and returns nothing will do as the last argument, so this screen is
    // filled by Refresh.
    OpenClubScreen(state, MyClubSceneUI::UIType::TeamManageOption, &TeamManageOptionSceneUI::Refresh);
}
BENCHMARK(OpenClubOptions)->Unit(benchmark::kMillisecond);

void OpenClubStaff(benchmark::State& state) {
    OpenClubScreen(state, MyClubSceneUI::UIType::TeamManageStaff, &TeamManageStaffSceneUI::Refresh);
}
BENCHMARK(OpenClubStaff)->Unit(benchmark::kMillisecond);

// A frame of a list that a fast finger moves from end to end.
void ScrollCards(benchmark::State& state, SceneObject& screen) {
    constexpr int framesToTheEnd = 300;
    auto list = screen.GetBelow<InfiniteScrollRect>();
    for (int frame = 0; auto _ : state) {
        // Goes from 1 to 0 and back within 600 frames, without a jump: frame 0 gives 1, frame 150
        // gives 0.5, frame 300 gives 0, frame 450 gives 0.5, and frame 600 begins again at 1.
        float place = std::abs(float(frame++ % (2 * framesToTheEnd)) / framesToTheEnd - 1);
        // A vertical list starts at y = 1, its top, and a horizontal one at x = 0, so the place is
        // turned round for the latter.
        list->SetNormalizedPosition(list->horizontal ? Vec2(1 - place, 0) : Vec2(0, place));
        Stage::Frame(0);
        Screen::Update();
    }
    MainUI::Destroy();
    Stage::Clear();
}

void ScrollLineupReserves(benchmark::State& state) {
    FillClub();
    auto info = MakeShared<LineupUI::SetInfo>();
    info->teamRoster = DataCenter::Inst::myClubMgr->roster;
    // The tab that shows the 300 cards FillClub put into the inventory.
    info->subTab = LineupUI::SubTab::Inventory;
    auto screen = UIBase::MakeUI<LineupManageUI>(&MainUI::Layer(1), UIResc("Lineup", "LineupManageUI"));
    screen->Apply(info);
    // ScrollCards looks for the list below this object, and also destroys the UI when it is done.
    ScrollCards(state, screen->object());
}
BENCHMARK(ScrollLineupReserves)->Unit(benchmark::kMicrosecond);

void ScrollInventoryGrid(benchmark::State& state) {
    FillClub();
    auto info = MakeShared<InvenLineupUI::SetInfo>();
    info->teamRoster = DataCenter::Inst::myClubMgr->roster;
    // The same roster as in ScrollLineupReserves, in the grid's own template.
    auto grid = UIBase::MakeUI<InvenLineupUI>(&MainUI::Layer(1), UIResc("widgets", "InvenLineup"));
    grid->Apply(info);
    ScrollCards(state, grid->object());
}
BENCHMARK(ScrollInventoryGrid)->Unit(benchmark::kMicrosecond);
}  // namespace
