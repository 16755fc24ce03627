#pragma once
#include "modes/championship/scene/ChampionshipSubScene.h"
#include "runtime/object/Action.h"
#include "ui/widgets/UnitTabUI.h"

class UnitTabListUI;

// A bar of places within the championships, each with a tab of its own.
class ChampionshipBottomTabUI : public UIBase {
public:
    static Ref<ChampionshipBottomTabUI> Load(const Ref<SceneObject>& parent);

    void Init() override;  // it has no tabs yet
    void Set(int index, ChampionshipSubSceneType subSceneType, bool isSelected);
    void SetSelect(ChampionshipSubSceneType subSceneType);

    Action<ChampionshipSubSceneType> onClickTab;

private:
    void OnClickTab(int subSceneType);

    Ref<UnitTabListUI> tabs;
    std::vector<UnitTabUI::SetInfo> uiTabs;

    FIELDS(UIBase, tabs)
};
