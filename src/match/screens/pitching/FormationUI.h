#pragma once
#include "match/screens/GameStateUI.h"

class CommonControlItemUI;

// Where the user's fielders stand against this batter: before each pitch he may send them elsewhere.
class FormationUI : public StatePanel {
public:
    void Init() override;
    bool Shuts() override;

protected:
    bool IsShownIn(State state) const override;
    void Apply(State state) override;

private:
    void OnList();
    void OnChoose(int group);
    void ShowChosen();

    Ref<CommonControlItemUI> item_Open;
    Ref<SceneObject> go_List;
    std::vector<Ref<CommonControlItemUI>> item_Formations;  // in the order of their groups, which begin at 1

    FIELDS(StatePanel, item_Open, go_List, item_Formations)
    METHODS(OnList)
};
