#pragma once
#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"

// The room of two players, with a guest who is made up: tools/gallery rooms.
class GalleryRooms : public Component {
protected:
    void OnStarted() override;

private:
    void ShowRoom(int mode);
    void ShowStarters();
    void ShowRequest();
    void ShowQuestion();
    void SeatGuest();
    void OnReady();

    Ref<SceneObject> stage;
    Ref<QuickMatchRoomSceneUI> screen;

    FIELDS(Component, stage)
    METHODS(ShowRoom, ShowStarters, ShowRequest, ShowQuestion)
};
