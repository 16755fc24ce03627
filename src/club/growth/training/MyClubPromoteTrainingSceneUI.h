#pragma once
#include "ui/UIBase.h"

class MyClubPromoteLineupUI;
class PlayerDetailPromoteUI;

// The club's cards, and beside them the training of the one that is picked.
class MyClubPromoteTrainingSceneUI : public UIBase {
public:
    void Init() override;
    void Apply();  // afresh, or with the card that the player came here for

    Ref<PlayerDetailPromoteUI> uiPromote;

private:
    void Refresh();
    void ShowSelected();

    Ref<MyClubPromoteLineupUI> uiLineup;
    Ref<SceneObject> go_Panel;

    FIELDS(UIBase, uiLineup, go_Panel)
};
