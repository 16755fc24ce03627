#pragma once
#include <vector>

#include "match/screens/GameStateUI.h"

class UnitStringUI;

// Two pages about each topic: the second one is for the new controls, or for who leaves it to the game.
namespace GuidePages {
ENUM(Topic, Batting, Running, Pitching, Fielding)
int TrueFor(Topic topic);  // as the options stand now
inline bool IsTrue(int page) { return TrueFor(Topic(page / 2)) == page; }
}  // namespace GuidePages

// What one of them says: its title, and what to do step by step.
class TutorialGuideStepUI : public UIBase {
public:
    void Apply(int index);

private:
    Ref<UnitStringUI> strings;
    std::vector<Ref<SceneObject>> rows;

    FIELDS(UIBase, strings, rows)
};

// Explains the controls that are on the screen: batting, running, pitching or throwing. The match waits meanwhile.
class TutorialGuideUI : public UIBase, public Match::IGameStateUI {
public:
    Action<> onClickTutorial;  // it was closed with its button

    void Init() override;
    void Apply(int index);
    void SetGuideActive();
    void OnEnter(Match::GameStateType state) override;
    void OnBackKey() override { Close(); }
    void Close();

private:
    void OnClickClose();

    Ref<SceneObject> goRoot;  // its children are the pages
    std::vector<Ref<TutorialGuideStepUI>> stepsUI;

    FIELDS(UIBase, goRoot)
    METHODS(OnClickClose)
};
