#pragma once
#include "modes/quickmatch/room/QuickMatchRoomCompareUI.h"
#include "modes/quickmatch/room/QuickMatchRoomTeamUI.h"

// The room of two players, with a guest who is made up: tools/gallery rooms.
class GalleryRooms : public Component {
protected:
    void OnStarted() override;

private:
    void ShowRoom(int mode);
    void ShowStarters();
    void SeatGuest();
    void OnReady();
    void Redraw();

    Ref<QuickMatchRoomTeamUI> uiAway, uiHome;
    Ref<QuickMatchRoomCompareUI> uiCompare;

    FIELDS(Component, uiAway, uiHome, uiCompare)
    METHODS(ShowRoom, ShowStarters)
};
