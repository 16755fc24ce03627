#include "cards/PlayerBase.h"
#include "club/growth/skills/MyClubPromoteSkillSceneUI.h"
#include "club/growth/training/MyClubPromoteScene.h"
#include "club/scene/MyClubSceneUI.h"
#include "protocol/club/Cards.h"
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
        screen->onSkillLevelUp = [](const Shared<PlayerBase>& card, int slotIdx) {
            Net::GProtocol::OnSend_R_MYCLUB_CARD_SKILL_LEVELUP(card->cardUID, slotIdx);
        };
        screen->Apply();
    }
};

SUB_SCENE(PromoteSkill, MyClubPromoteSkillScene)
