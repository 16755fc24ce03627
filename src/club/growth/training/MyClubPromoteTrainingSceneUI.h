#pragma once
#include "ui/UIBase.h"

class MyClubPromoteLineupUI;
class PlayerDetailPromoteUI;

// The club's cards, and beside them the training of the one that is picked.
class MyClubPromoteTrainingSceneUI : public UIBase {
public:
    void Init() override;
    void Apply(int cardUID);  // afresh, with that card picked; 0 for none

    Ref<PlayerDetailPromoteUI> uiPromote;

private:
    void StartAfresh() { Apply(0); }
    void Refresh();
    void ShowSelected();

    Ref<MyClubPromoteLineupUI> uiLineup;
    Ref<SceneObject> go_Panel;

    FIELDS(UIBase, uiLineup, go_Panel)
};
