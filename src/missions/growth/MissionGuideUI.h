#pragma once
#include <memory>

#include "facts/missions/GrowthMission.h"
#include "ui/UIBase.h"

class ContentsLockUI;
class Graphic;
class Image;
class MissionGuideMainUI;
class MissionGuideTutorialUI;
class Observer;
class Text;

// Keeps the player's next growth mission in view, in the lobby and in the modes. Closed, it is a small button in a
// place that the top bar leaves free for it, so it covers nothing. Its static operations do nothing before the login.
class MissionGuideUI : public UIBase {
public:
    static void Create();  // the login has told how far he has come
    static bool isActiveMain();

    static void Setting();  // takes the season up anew, unless the player is looking at one
    static void Refresh();
    static void Open(bool showMain);
    static void Close();
    static void ShowTutorialScreen();
    static bool isOnTutorial();
    static bool isOpened();  // its main panel or its tutorial
    static void EffectRefresh();
    static void ActiveFalse();  // until the scene changes

    void Init() override;
    bool Shuts() override;

protected:
    void OnLateFrame() override;
    void OnRemoved() override;

private:
    static Ref<MissionGuideUI> instance();
    const Mission::Growth::GrowthSeason* growthSeason() const;
    const Mission::Growth::GrowthBase* curGrowthMission() const;

    void OnOffBySceneChange();
    void Load();
    void RefreshUI();
    void ShowMain();
    void HideMain();
    void ShowMainParts(bool isShown);
    void EffectGroupActiveTime();
    void EffectRedBeanReward();
    void ActiveEffect();
    void InActiveEffect();
    void OnChangePage(int chosenTID);

    void OnClickOpen();
    void OnClose();
    void OnClickMove();
    void OnClickReward();

    Ref<MissionGuideTutorialUI> group_TutorialUI;
    Ref<MissionGuideMainUI> group_MainUI;
    std::vector<Ref<SceneObject>> uis;              // they come and go with the main panel
    std::vector<Ref<Graphic>> effect_Sprite_Color;  // they take the season's colour
    Ref<SceneObject> group_Docked, button_Small, effect_Group;
    Ref<SceneObject> group_RedNotice, group_MainRedNotice, group_HandNotice;
    Ref<Image> image_Small;
    Ref<Text> Label_MissionSamllNo;
    Ref<ContentsLockUI> contentsLockUI;

    int seasonTID = 0;
    bool isWelcomeHere = false;
    std::shared_ptr<Observer> sceneObserver;

    FIELDS(UIBase, group_TutorialUI, group_MainUI, uis, effect_Sprite_Color, group_Docked, button_Small, effect_Group,
           group_RedNotice, group_MainRedNotice, group_HandNotice, image_Small, Label_MissionSamllNo, contentsLockUI)
    METHODS(OnClickOpen, OnClose, OnClickMove, OnClickReward)
};
