#pragma once
#include <vector>

#include "match/screens/GameStateUI.h"

class UnitStringUI;

// A page of the guide.
class TutorialGuideStepUI : public UIBase {
public:
    void Apply(int index);

private:
    Ref<UnitStringUI> strings;

    FIELDS(UIBase, strings)
};

// Explains the controls that are on the screen: batting, running, pitching or throwing. The match waits meanwhile.
class TutorialGuideUI : public UIBase, public Match::IGameStateUI {
public:
    Action<> onClickTutorial;  // it was closed with its button

    void Init() override;
    void Apply(int index);
    void SetGuideActive();
    void OnEnter(Match::GameStateType state) override;
    bool Shuts() override;
    void Close();

private:
    void OnClickClose();

    Ref<SceneObject> goRoot;  // its children are the pages
    std::vector<Ref<TutorialGuideStepUI>> stepsUI;

    FIELDS(UIBase, goRoot)
    METHODS(OnClickClose)
};
