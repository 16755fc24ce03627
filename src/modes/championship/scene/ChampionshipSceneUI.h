#pragma once
#include "modes/championship/scene/ChampionshipSubScene.h"
#include "runtime/object/Action.h"
#include "ui/UIManager.h"

class TabFrameUI;

// Holds a screen for each place within the championships, made when it is first asked for, and the two tabs over them.
class ChampionshipSceneUI : public UIManager {
public:
    NESTED_ENUM(UIType, CustomLobby, CustomRoom, CustomMatchStart, CustomMatchResult, CustomResult, OfficialLobby,
                OfficialRoom, OfficialMatchStart, OfficialMatchResult, OfficialResult, Max)

    static int GetPath(UIType type);  // the number of its template

    void Init() override;

    template <class T>
    Ref<T> ActiveSubSceneUI(UIType type, bool isShown = true) {
        auto ui = Active<T>(+type, UIResc(GetPath(type)), contentRoot, false);
        if (ui) ui->SetActive(isShown);
        return ui;
    }
    void InactiveSubSceneUI(UIType type) { Inactive(+type); }

    void ShowTabs(ChampionshipSubSceneType current);  // a match has none

    Action<ChampionshipSubSceneType> onChangeBotTab;

private:
    void OnClickTab(int index);

    Ref<SceneObject> contentRoot;
    Ref<TabFrameUI> tabFrameUI;
    ChampionshipSubSceneType currentSide{};

    FIELDS(UIManager, contentRoot, tabFrameUI)
};
