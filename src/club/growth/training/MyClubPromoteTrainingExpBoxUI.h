#pragma once
#include "cardviews/detail/GrowthBoxUI.h"
#include "club/scene/MyClubSubScene.h"

class PlayerBase;
class PointSumUI;
class Text;

// Offers to fill a card's experience with training points. Who has too few is led to where he gets more.
class MyClubPromoteTrainingExpBoxUI : public GrowthBoxUI {
public:
    static Ref<MyClubPromoteTrainingExpBoxUI> Open(Shared<PlayerBase> card, Action<int> onExpUp,
                                                   Action<MyClubSubSceneType> onMove);

private:
    void Apply();
    void OnClickAction();

    Ref<PointSumUI> uiPoints;
    Ref<Text> label_Desc, label_Action;
    Shared<PlayerBase> pBase;
    bool isAble = false;
    Action<int> onClickExpUp;
    Action<MyClubSubSceneType> onClickMove;

    FIELDS(GrowthBoxUI, uiPoints, label_Desc, label_Action)
    METHODS(OnClickAction)
};
