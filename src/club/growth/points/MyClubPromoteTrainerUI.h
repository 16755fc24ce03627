#pragma once
#include "ui/UIBase.h"

class Text;
class UISprite;
namespace MyClub {
class TeamStaffInfo;
}

// The club's trainer, who gets more training points out of a card, and how long he stays.
class MyClubPromoteTrainerUI : public UIBase {
public:
    static const MyClub::TeamStaffInfo* Hired();  // none once his contract is over

    void Apply();

    Action<> onExpire;

protected:
    void OnFrame() override;

private:
    void Refresh();

    int shownSeconds = -1;
    bool isExpire = true;
    Ref<SceneObject> go_TrainerEff;
    Ref<UISprite> image_Staff;
    Ref<Text> text_Staff;

    FIELDS(UIBase, go_TrainerEff, image_Staff, text_Staff)
};
