#pragma once
#include "match/data/GameStateType.h"
#include "match/screens/autoplay/SimulationPlayLogItemUI.h"

class Text;
class UnitScrollRectUI;

// What has happened in this half inning, a line for each play, and who is up now. It tells what the recorder took down.
class SimulationPlayLogUI : public UIBase {
public:
    using State = Match::GameStateType;

    void OnEnter(State state);
    void OnExit(State state);

private:
    void ApplyDesc() const;
    void ApplyList(bool addCurrBatter) const;
    void ApplyEffect() const;
    SimulationPlayLogItemUI& AddRow() const;

    Ref<Text> txt_Desc;
    Ref<UnitScrollRectUI> unit_Scroll;
    Ref<SceneObject> go_Homerun;

    FIELDS(UIBase, txt_Desc, unit_Scroll, go_Homerun)
};
