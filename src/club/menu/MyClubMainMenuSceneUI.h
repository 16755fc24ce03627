#pragma once
#include "club/menu/MenuPanels.h"
#include "club/scene/MyClubSubScene.h"

class MainBannerUI;
class Text;

// The hub of the club: a panel for each thing to do there, which tells how it stands.
class MyClubMainMenuSceneUI : public UIBase {
public:
    void Init() override;
    void ApplyPanels();

    Action<MyClubSubScene::Type> onClickContents;

private:
    void OnClickContents(MyClubSubScene::Type type);
    void OnClickSeason();
    void OnClickEventMode();
    void OnClickShop(int bannerTID);

    Ref<MyClub::VersusPanel> actionPanelUnit, highlightPanelUnit;
    Ref<MyClub::SeasonPanel> seasonPanelUnit;
    Ref<MyClub::TrainingPanel> trainingPanel;
    Ref<MyClub::TeamManagePanel> teamManagePanelUnit;
    Ref<MyClub::RecruitPanel> recruitPanelUnit;
    Ref<SceneObject> mainBannerPivot;
    Ref<MainBannerUI> mainBanner;
    Ref<Text> text_CupGoesOn;

    FIELDS(UIBase, actionPanelUnit, highlightPanelUnit, seasonPanelUnit, trainingPanel, teamManagePanelUnit,
           recruitPanelUnit, mainBannerPivot, text_CupGoesOn)
    METHODS(OnClickContents, OnClickSeason, OnClickEventMode)
};
