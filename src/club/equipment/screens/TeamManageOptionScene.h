#pragma once
#include "club/scene/MyClubSubScene.h"
#include "facts/club/equipment/EquipType.h"
#include "runtime/object/Ref.h"

class TeamManageOptionSceneUI;

// Team management, Options: the head coach, the uniform and the patch.
class TeamManageOptionScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void PlayEffectContractHeadCoach();

private:
    void Refresh();
    void OnClickEquip(int itemUID, MyClub::EquipType type);
    void OnClickDelete(int itemUID, MyClub::EquipType type);
    void OnExpireEquipped(int itemUID, MyClub::EquipType type);

    Ref<TeamManageOptionSceneUI> subSceneUI;
};
