#pragma once
#include "cardviews/lineup/LineupUI.h"
#include "ui/UIBase.h"

class FormationListUI;
class LineupManageTopUI;

// A lineup as it takes the field. Who looks at his own club can hold a button to see which bonuses act on whom.
class FormationViewUI : public UIBase {
public:
    struct SetInfo {
        void Reset() { *this = {}; }
        bool isPitcherTab() const { return mainTab == LineupUI::MainTab::Pitcher; }

        int teamTID = 0;
        Shared<Roster> teamRoster;
        bool isMyPlayer = false, isDetailBoxTab = false;
        LineupUI::MainTab mainTab = LineupUI::MainTab::Pitcher;  // the page writes the player's choice here
        Action<const SetInfo&> onClose;                          // of its popup
    };

    void Init() override;
    void Apply(const Shared<SetInfo>& info);
    const Ref<FormationListUI>& list() const { return uiFormationList; }

private:
    void ShowList();
    void OnMainTabChange(LineupUI::MainTab tab);
    void OnPlayerPreview(Shared<PlayerBase> card);
    void OnPressEffect();
    void OnReleaseEffect();

    Ref<LineupManageTopUI> uiTop;
    Ref<FormationListUI> uiFormationList;
    Ref<SceneObject> go_Effect;
    Shared<SetInfo> mSetInfo;

    FIELDS(UIBase, uiTop, uiFormationList, go_Effect)
    METHODS(OnPressEffect, OnReleaseEffect)
};
