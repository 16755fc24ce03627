#include "modes/quickmatch/room/GalleryRooms.h"

#include "cards/PlayerBase.h"
#include "lobby/friends/invite/FriendGallery.h"
#include "modes/quickmatch/QuickMatchManagerX.h"
#include "modes/quickmatch/QuickMatchUtility.h"
#include "modes/quickmatch/setup/QuickMatchSelectSPUI.h"
#include "modes/quickmatch/setup/QuickMatchSettingUI.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"

COMPONENT(GalleryRooms)

namespace {
DataCenter::QuickMatchManagerX& ShownRoom() { return DataCenter::QuickMatchManagerX::Get(); }

QuickMatch::TeamSetInfo MadeUpSide(const char* name, int quickTeamTID) {
    QuickMatch::TeamSetInfo side{.accountName = name};
    QuickMatch::Utility::ChooseTeam(side, quickTeamTID);
    return side;
}
}  // namespace

void GalleryRooms::OnStarted() {
    constexpr int searchSeconds = 3;
    ShownRoom().teamListInfo.MakeList();
    uiAway->Init();
    uiHome->Init();
    uiCompare->Init();
    uiAway->onClickMatching = Bind(this, [this](bool stops) { uiAway->OnMatchingSearchStart(!stops, searchSeconds); });
    uiAway->onExpireMatchingTime = Bind(this, &GalleryRooms::SeatGuest);
    uiAway->onClickInvite = Bind(this, [this] {
        FriendGallery::ShowInviteBox(FriendInviteBoxUI::InviteType::QuickMatch);
        SeatGuest();  // here nobody could answer
    });
    uiHome->uiCommonTeam->onSelectedTeam = Bind(this, [this](int quickTeamTID) {
        ShownRoom().matchInfo.ApplyTeam(FieldType::Home, MadeUpSide("Mira", quickTeamTID));
        Redraw();
    });
    uiCompare->onClickReady = uiCompare->onExpireReady = Bind(this, &GalleryRooms::OnReady);
    uiCompare->onExpireStart = Bind(this, [this] { ShowRoom(+ShownRoom().matchInfo.playMode); });
    uiCompare->onClickGameSetting =
        Bind(this, [this] { QuickMatchSettingUI::Open(Bind(this, &GalleryRooms::Redraw)); });
    ShowRoom(+QuickMatch::Mode::vsUser);
}

void GalleryRooms::ShowRoom(int mode) {
    ShownRoom().matchInfo.Clear();
    ShownRoom().prepareInfo = {};
    ShownRoom().DefaultMatchOptions(QuickMatch::Mode(mode), MadeUpSide("Mira", 3), {});
    uiCompare->Apply();
    Redraw();
}

void GalleryRooms::ShowStarters() {
    QuickMatchSelectSPUI::Open(ShownRoom().homeTeam(), Bind(this, [this](Shared<PlayerBase> card) {
                                   ShownRoom().homeTeam().starter = card->slotIndex();
                                   Redraw();
                               }));
}

void GalleryRooms::SeatGuest() {
    ShownRoom().matchInfo.ApplyTeam(FieldType::Away, MadeUpSide("Oskar", 8));
    Redraw();
}

void GalleryRooms::OnReady() {
    ShownRoom().prepareInfo = {.isAwayReady = true, .isHomeReady = true};
    Redraw();
    uiCompare->OnStart(true);
}

void GalleryRooms::Redraw() {
    auto& room = ShownRoom();
    uiAway->Apply(room.matchInfo.playMode, room.awayTeam(), room.prepareInfo.isAwayReady);
    uiHome->Apply(room.matchInfo.playMode, room.homeTeam(), room.prepareInfo.isHomeReady);
    uiCompare->Refresh();
}
