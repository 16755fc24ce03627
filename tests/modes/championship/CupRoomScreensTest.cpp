// The lobby of custom championships, and the room that a player is in.
#include <gmock/gmock.h>

#include "facts/championship/ChampionshipManager.h"
#include "foundation/settings/GameSetting.h"
#include "modes/championship/bracket/SampleBracket.h"
#include "modes/championship/custom/lobby/ChampionshipCustomEnterBoxUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomLobbySceneUI.h"
#include "modes/championship/custom/lobby/ChampionshipCustomRoomCreationBoxUI.h"
#include "modes/championship/custom/lobby/Pin.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomSceneUI.h"
#include "runtime/ui/InputField.h"
#include "tests/lobby/Lobby.h"
#include "tests/protocol/Told.h"
#include "tests/ui/Shown.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace Championship {
namespace {
// The tests put facts straight into the one ChampionshipManager, and the room screen reads them
// when it is applied. A test enters a room first, then changes single facts and calls Show, since
// a change alone doesn't redraw the screen.
struct CupRoomScreens : WithLobby {
    CupRoomScreens() { lobby->SetActive(false); }
    // The manager is shared by the tests, so a room left in it would still be there for the next
    // one.
    ~CupRoomScreens() override { champ().Reset(); }

    static ChampionshipManager& champ() { return ChampionshipManager::Inst(); }
    static RoomInfo& room() { return *champ().roomInfo; }
    // Looks the match up anew by his seed and the current round, so it follows whatever EnterRoom
    // has just put into the schedule. What a test writes through the result is seen at the next
    // Show.
    Shared<RoundMatch> own() const { return champ().schedule.FindUserMatch(champ().userInfo->seedNo, room().roundNo); }

    // The first round of four teams is being played, or they still wait for others.
    void EnterRoom(ChampState state, int secondsLeft) {
        constexpr int upTo8 = 2, oneInning = 1;
        auto data = MakeUpChampionship(4, 0);
        champ().roomInfo = data.roomInfo;
        champ().schedule = data.schedule;
        champ().memberList = data.userList;
        champ().userInfo = data.userList.GetUser();
        champ().joinInfo = {.roomID = 7};
        // Four members in a room for eight leave places open, so they have someone to wait for. In
        // the other states the entry stays that of the four teams made up above.
        if (state == ChampState::Wait) room().SetEntry(upTo8);
        room().SetInning(oneInning);
        room().champState = state;
        room().startReadyTerm = 60;
        room().memberCount = 4;
        room().SetRemainSec(secondsLeft);
        // Comes after the state, the member count and the seconds, so that the room is brought up
        // to date with all of them before it is drawn.
        room().UpdateRoomState();
        // The screen is made once and used again by later calls in the same test, while the
        // championship under it is replaced.
        if (!screen) screen = UIBase::MakeUI<ChampionshipCustomRoomSceneUI>(&MainUI::Layer(1), UIResc(2013));
        Show();
    }
    void Show() {
        screen->Apply(true);
        Frames(1);
    }
    // Those that are seen; who can't be used is in brackets.
    static std::vector<std::string> Buttons() {
        std::vector<std::string> seen;
        // Looks below "Game" alone, so buttons in other parts of the screen don't count. Hidden
        // buttons can be among those found, hence the check that follows.
        for (auto& button : Driver::FindVisible("Game")->GetAllBelow<Button>()) {
            if (!button->object().isShown()) continue;
            const std::string name = button->object().GetBelow<Text>()->GetText();
            // A button "Start now" that can't be pressed becomes "(Start now)", so one string
            // tells both the label and the state.
            seen.push_back(button->Interactable() ? name : "(" + name + ")");
        }
        return seen;
    }

    // Empty until the first EnterRoom, so Show can't be called before that.
    Ref<ChampionshipCustomRoomSceneUI> screen;
};
}  // namespace

TEST_F(CupRoomScreens, TheMainButtonFollowsTheRound) {
    // With 840 seconds left he says that he is ready and waits for the other; with 600 he can
    // begin, and with 60 it is too late. A match that is already being played can be gone back to
    // even then.
    constexpr int together = 14 * 60, alone = 10 * 60, closed = 60;
    struct {
        int secondsLeft;
        MatchState match;
        bool isReady;
        const char* button;
    } cases[] = {{together, MatchState::Wait, false, "I'm ready"},
                 {together, MatchState::Wait, true, "(Waiting for your opponent)"},
                 {together, MatchState::Playing, false, "Back to the match"},
                 {alone, MatchState::Wait, true, "Begin the match"},
                 {closed, MatchState::Wait, false, "(Too late to begin)"},
                 {closed, MatchState::Playing, false, "Back to the match"}};
    for (auto& [secondsLeft, match, isReady, button] : cases) {
        // Makes a new championship for the case, so neither the match state nor the readiness of
        // the case before carries over. It also draws, but before those two are set, which is why
        // Show follows.
        EnterRoom(ChampState::Tournament, secondsLeft);
        own()->matchState = match;
        champ().userInfo->isReady = isReady;
        Show();
        EXPECT_THAT(Buttons(), ElementsAre(button)) << secondsLeft;
    }
    // The first argument is the seed that wins, here his own, in the match left by the last case.
    own()->ApplyResult(champ().userInfo->seedNo, 3, 1);
    Show();
    EXPECT_THAT(Buttons(), ElementsAre("(Match played)")) << "he waits for the next round";
    // Only the winner is changed and the score stays, so the button must go by the winner's seed.
    own()->winSeedNo = own()->Rival(champ().userInfo->seedNo);
    Show();
    EXPECT_THAT(Buttons(), ElementsAre("Leave")) << "he is out";
}

// The steps build on one another: the 100 seconds stay for the rest of the test, and so does his
// being the manager. Between 170 and 100 seconds leaving is closed; alone, a manager may leave
// again but has nobody to start with.
TEST_F(CupRoomScreens, NobodyLeavesShortlyBeforeTheStartAndTheHostStaysWithHisGuests) {
    EnterRoom(ChampState::Wait, 170);
    EXPECT_THAT(Buttons(), ElementsAre("Leave", "(Start now)"));
    room().SetRemainSec(100);
    Show();
    EXPECT_THAT(Buttons(), ElementsAre("(Leave)", "(Start now)"));
    champ().userInfo->isManager = true;
    Show();
    EXPECT_THAT(Buttons(), ElementsAre("(Leave)", "Start now"));
    room().memberCount = 1;
    Show();
    EXPECT_THAT(Buttons(), ElementsAre("Leave", "(Start now)"));
}

TEST_F(CupRoomScreens, AByeIsToldOnce) {
    // Both settings are written before EnterRoom because that draws the screen already, and
    // nothing may be told by that first drawing.
    GameSetting::UpdateSetting(SettingType::ChampUnearnedWin, false);
    GameSetting::UpdateSetting(SettingType::ChampRoundUpdate, false);
    EnterRoom(ChampState::Tournament, 800);
    EXPECT_TRUE(Told().empty());
    own()->ApplyResult(champ().userInfo->seedNo, 0, 0);
    // With the opponent gone from the member list, the 0 to 0 result is a win without a match.
    // Remove wants an account, so the seed is looked up first.
    champ().memberList.Remove(champ().memberList.FindBySeedNo(own()->botSeedNo)->accountID);
    Show();
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("you're through")));
    Show();
    // This works because Told gives what has come since it was last asked; otherwise the message
    // from above would turn up again.
    EXPECT_TRUE(Told().empty());
}

TEST_F(CupRoomScreens, RoomsArePaged) {
    auto list = UIBase::MakeUI<ChampionshipCustomLobbySceneUI>(&MainUI::Layer(1), UIResc(2006));
    std::vector<int> asked;
    list->onReqPage = [&](int first, int) { asked.push_back(first); };
    // Shows the list as if it began at room startIndex of so many rooms, and gives back whether
    // Prev and Next can be pressed.
    auto show = [&](int startIndex, int rooms) {
        champ().roomList.startIndex = startIndex;
        champ().roomList.maxCount = rooms;
        list->Apply();
        Frames(1);
        auto isOn = [](const char* name) { return Driver::FindVisible(name)->Get<Button>()->Interactable(); };
        return std::pair(isOn("Prev"), isOn("Next"));
    };
    EXPECT_EQ(show(1, 0), std::pair(false, false));
    EXPECT_EQ(show(1, 6), std::pair(false, false));
    // A page has six rooms. From 7 it reaches to 12, so room 13 is left for Next, while 6 rooms
    // from 1 fill one page and leave nothing.
    EXPECT_EQ(show(7, 13), std::pair(true, true));
    Touch("Next");
    Touch("Prev");
    // Both requests count from 7, as 7 + 6 and 7 - 6, because onReqPage merely notes them here and
    // the list doesn't move.
    EXPECT_THAT(asked, ElementsAre(13, 1));
    EXPECT_EQ(show(13, 13), std::pair(true, false));
}

TEST_F(CupRoomScreens, WhoHasNoClubCannotJoinACupOfClubs) {
    auto room = MakeUpChampionship(4, 0).roomInfo;
    room->useRoster = RosterType::MyClubTeam;  // found by its number, or by an invitation
    room->roomState = RoomState::Recruit;
    room->maxMemberCount = 8;
    ChampionshipCustomEnterBoxUI::Open(room, {});
    Touch("ChampionshipCustomEnterBoxUI/Join");
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("Found yours first")));
    // He is turned away before the box for the lineup opens, not after he has set one up.
    EXPECT_FALSE(Sees("ChampionshipLineupSettingBoxUI"));
}

TEST_F(CupRoomScreens, ThePrizesAreToldBeforeHeJoins) {
    // Five members at 2,000 make the 10,000 gold that is in the pot now. The prizes are told for a
    // full room: 8 times 2,000 is 16,000, of which 60% is 9,600 and 30% is 4,800.
    constexpr int upTo8 = 2, twoThousand = 3;
    auto room = MakeUpChampionship(4, 0).roomInfo;
    room->SetEntry(upTo8);
    room->SetCost(twoThousand);
    room->roomState = RoomState::Recruit;
    room->memberCount = 5;
    ChampionshipCustomEnterBoxUI::Open(room, {});
    Frames(1);
    EXPECT_THAT(Shown(), testing::AllOf(HasSubstr("10,000 gold"), HasSubstr("Winner 60%, runner-up 30%"),
                                        HasSubstr("the winner gets 9,600 gold, the runner-up 4,800 gold"),
                                        HasSubstr("The entry fee is 2,000 gold, and you have 0.")));
    // His 0 gold doesn't cover the fee, so the box can be read but not used to join.
    EXPECT_FALSE(Driver::FindVisible("ChampionshipCustomEnterBoxUI/Join")->Get<Button>()->Interactable());
}

TEST_F(CupRoomScreens, ANameAndAPinAreCheckedBeforeHisTeam) {
    ChampionshipCustomRoomCreationBoxUI::Open();
    Frames(1);
    struct {
        const char *name, *pin, *objection;
    } cases[] = {{"", "", "Give your cup a name first."},
                 {"A", "", "The name needs 2 to 16 letters."},
                 {"Cup <b>", "", "A name can have letters, digits, spaces and dashes."},
                 {"Sunday cup", "123", "A PIN has 4 digits"},
                 {"Sunday cup", "0000", "isn't only zeros"},
                 {"Sunday cup", "0407", "PIN: 0407"},
                 {"Sunday cup", "", "Open this cup?"}};
    // The same box serves all the cases, so both fields are written anew, even when they are to be
    // empty. The zero in front of 0407 has to survive, so the PIN can't be shown as a plain
    // number.
    for (auto& [name, pin, objection] : cases) {
        Driver::FindVisible("RoomName")->Get<InputField>()->SetText(name);
        Driver::FindVisible("Pin")->Get<InputField>()->SetText(pin);
        Touch("ChampionshipCustomRoomCreationBoxUI/Create");
        // Input that passes leads to the lineup first, and the question that is checked below
        // comes after it. A refused name or PIN is told at once.
        if (Sees("ChampionshipLineupSettingBoxUI")) Touch("ChampionshipLineupSettingBoxUI/Next");
        EXPECT_THAT(Told(), ElementsAre(HasSubstr(objection))) << name << " " << pin;
    }
}
}  // namespace Championship
