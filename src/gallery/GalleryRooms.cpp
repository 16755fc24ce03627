/*
 * Plays through a quick match room without a second player. The room's state lives in the shared
 * QuickMatchManagerX, and the callbacks bound in OnStarted change that state first and then
 * refresh the screen. A search that runs out, or an invitation, seats a made-up guest; getting
 * ready marks both sides ready and starts the count, and when that ends the room begins again in
 * the same mode.
 */
#include "gallery/GalleryRooms.h"

#include "cards/PlayerBase.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "lobby/friends/invite/FriendGallery.h"
#include "modes/quickmatch/room/QuickMatchRequestUI.h"
#include "modes/quickmatch/setup/QuickMatchSelectSPUI.h"
#include "modes/quickmatch/setup/QuickMatchSettingUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(GalleryRooms)

namespace {
DataCenter::QuickMatchManagerX& ShownRoom() { return DataCenter::QuickMatchManagerX::Get(); }

QuickMatch::TeamSetInfo MadeUpSide(const char* name, int quickTeamTID) {
    // ChooseTeam fills in the rest of the side, starting from one that has just a name.
    QuickMatch::TeamSetInfo side{.accountName = name};
    QuickMatch::Utility::ChooseTeam(side, quickTeamTID);
    return side;
}
}  // namespace

void GalleryRooms::OnStarted() {
    constexpr int searchSeconds = 3;
    ShownRoom().teamListInfo.MakeList();
    screen = UIBase::MakeUI<QuickMatchRoomSceneUI>(stage, UIResc("QuickMatch", "QuickMatchRoomSceneUI"));
    // The button both starts and stops the search. The countdown begins only on a start, after the
    // refresh has shown the new state.
    screen->onClickMatching = Bind(this, [this](bool stops) {
        ShownRoom().prepareInfo.isMatchingSearch = !stops;
        screen->Refresh();
        if (!stops) screen->OnMatchingSearchStart(searchSeconds);
    });
    screen->onExpireMatchingTime = Bind(this, &GalleryRooms::SeatGuest);
    screen->onClickInvite = Bind(this, [this] {
        FriendGallery::ShowInviteBox(FriendInviteBoxUI::InviteType::QuickMatch);
        SeatGuest();  // here nobody could answer
    });
    screen->onSelectedTeam = Bind(this, [this](FieldType field, int quickTeamTID) {
        ShownRoom().matchInfo.ApplyTeam(field, MadeUpSide("Mira", quickTeamTID));
        screen->Refresh();
    });
    // Pressing ready and letting the time run out lead to the same handler.
    screen->onClickReady = screen->onExpireReady = Bind(this, &GalleryRooms::OnReady);
    // The mode is passed as a plain number, so it is already copied when ShowRoom clears
    // matchInfo.
    screen->onExpireStart = Bind(this, [this] { ShowRoom(+ShownRoom().matchInfo.playMode); });
    screen->onClickGameSetting =
        Bind(this, [this] { QuickMatchSettingUI::Open(Bind(this, [this] { screen->Refresh(); })); });
    // Comes last, because ShowRoom uses the screen made above.
    ShowRoom(+QuickMatch::Mode::vsUser);
}

void GalleryRooms::ShowRoom(int mode) {
    // The old match and the search and ready flags go first, so that nothing of the last round is
    // left when the defaults are set. The screen is rebuilt after the data, as its tabs depend on
    // the mode.
    ShownRoom().matchInfo.Clear();
    ShownRoom().prepareInfo = {};
    ShownRoom().DefaultMatchOptions(QuickMatch::Mode(mode), MadeUpSide("Mira", 3), {});
    screen->InitTabs(QuickMatch::Mode(mode));
    screen->Clear();
    screen->Refresh();
}

void GalleryRooms::ShowStarters() {
    QuickMatchSelectSPUI::Open(ShownRoom().homeTeam(), Bind(this, [this](Shared<PlayerBase> card) {
                                   ShownRoom().homeTeam().starter = card->slotIndex();
                                   screen->Refresh();
                               }));
}

void GalleryRooms::ShowRequest() {
    SeatGuest();
    QuickMatchRequestUI::OpenToRequest([](QuickMatchRequestUI::AnswerID answer) {
        // Only Cancel closes the box; other answers leave it open.
        if (answer == QuickMatchRequestUI::AnswerID::Cancel) QuickMatchRequestUI::Close();
    });
}

void GalleryRooms::ShowQuestion() {
    SeatGuest();
    QuickMatchRequestUI::OpenToAnswer("Oskar", [](QuickMatchRequestUI::AnswerID) { QuickMatchRequestUI::Close(); });
}

void GalleryRooms::SeatGuest() {
    // Resetting this ends a running search and takes back both ready flags before the guest sits
    // down.
    ShownRoom().prepareInfo = {};
    ShownRoom().lastOpponent = MadeUpSide("Oskar", 8);
    ShownRoom().matchInfo.ApplyTeam(FieldType::Away, ShownRoom().lastOpponent);
    screen->Refresh();
}

void GalleryRooms::OnReady() {
    // The guest can't press anything, so both sides are set ready together.
    ShownRoom().prepareInfo = {.isAwayReady = true, .isHomeReady = true};
    screen->Refresh();
    screen->OnStartCount();
}
