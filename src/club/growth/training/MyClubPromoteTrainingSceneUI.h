#pragma once
#include "ui/UIBase.h"

class MyClubPromoteLineupUI;
class PlayerDetailPromoteUI;

// The club's cards, and beside them the training of the one that is picked.
class MyClubPromoteTrainingSceneUI : public UIBase {
public:
    void Init() override;
    void Clear() override;
    void Apply();  // afresh, or with the card that the player came here for
    void Refresh();

    Ref<PlayerDetailPromoteUI> uiPromote;

private:
    void ShowSelected();

    Ref<MyClubPromoteLineupUI> uiLineup;
    Ref<SceneObject> go_Panel;

    FIELDS(UIBase, uiLineup, go_Panel)
};
