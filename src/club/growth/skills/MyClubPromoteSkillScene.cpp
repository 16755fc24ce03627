#include "club/growth/CardWork.h"
#include "club/growth/skills/MyClubPromoteSkillSceneUI.h"
#include "club/growth/training/MyClubPromoteScene.h"
#include "club/scene/MyClubSceneUI.h"
#include "texts/Growth.h"
#include "ui/topbar/MainTopUI.h"

// Where the skills of cards are raised.
class MyClubPromoteSkillScene : public MyClubPromoteScene {
public:
    using MyClubPromoteScene::MyClubPromoteScene;

    void Enter() override {
        MyClubPromoteScene::Enter();
        MainTopUI::Active(Texts::titleSkills);
        auto screen = sceneUI().ActiveSubSceneUI<MyClubPromoteSkillSceneUI>(MyClubSceneUI::UIType::PromoteSkill);
        screen->onSkillLevelUp = CardWork::Teach;
        screen->Apply();
    }
};

SUB_SCENE(PromoteSkill, MyClubPromoteSkillScene)
