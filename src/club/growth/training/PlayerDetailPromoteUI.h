#pragma once
#include "club/growth/training/PlayerDetailTrainingBoxUI.h"
#include "club/scene/MyClubSubScene.h"

class PlayerDetailTraining_ExpUI;
class PlayerDetailTraining_TreeUI;

// A card's page of training, in its detail box and on the training screen. Its owner sends the requests.
class PlayerDetailPromoteUI : public UIBase {
public:
    void Init() override;
    void Apply(const Shared<PlayerBase>& card);  // or none
    void HideMoveButton();                       // where it would lead to itself

    Action<Shared<PlayerBase>> onExpUp;
    PlayerDetailTrainingBoxUI::OnTraining onTraining;
    Action<Shared<PlayerBase>, int> onUpgrade;
    Action<MyClubSubSceneType> onClickMove;

private:
    void OnClickMove();

    Ref<PlayerDetailTraining_TreeUI> uiTree;
    Ref<PlayerDetailTraining_ExpUI> uiExp;
    Ref<SceneObject> go_Empty, go_Move;
    Shared<PlayerBase> pBase;

    FIELDS(UIBase, uiTree, uiExp, go_Empty, go_Move)
    METHODS(OnClickMove)
};
