#pragma once
#include "club/scene/MyClubSubScene.h"
#include "runtime/object/Ref.h"

class MyClubRecruitFAPlayerSceneUI;
namespace MyClub {
struct RecruitFASlot;
}

// Scouting: the club signs free agents.
class MyClubRecruitFAPlayerScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void OnMade() override;
    void Enter() override;
    void Show();  // the service has told who is there

private:
    void OnClickRecruit(const MyClub::RecruitFASlot& slot);
    static void Recruit(int slotNo, int cardTID);
    void OnClickOpen(const MyClub::RecruitFASlot& slot);
    void OnClickStaff();
    void OnClickAd();

    Ref<MyClubRecruitFAPlayerSceneUI> subSceneUI;
};
