#pragma once
#include "cardviews/detail/GrowthBoxUI.h"
#include "club/scene/MyClubSubScene.h"

class PlayerBase;
class PointSumUI;
class Text;

// Offers to fill a card's experience with training points. Who has too few gets those that wait in his mail, and else
// is led to where he gets more.
class MyClubPromoteTrainingExpBoxUI : public GrowthBoxUI {
public:
    static Ref<MyClubPromoteTrainingExpBoxUI> Open(Shared<PlayerBase> card, Action<int> onExpUp,
                                                   Action<MyClubSubSceneType> onMove);
    static void Refresh();

private:
    void Apply();
    void ShowOffer();
    void LookInMail();
    void OnClickAction();

    Ref<PointSumUI> uiPoints;
    Ref<Text> label_Desc, label_Action;
    Shared<PlayerBase> pBase;
    int64_t useTP = 0, inMail = 0;
    bool isAble = false;
    Action<int> onClickExpUp;
    Action<MyClubSubSceneType> onClickMove;

    FIELDS(GrowthBoxUI, uiPoints, label_Desc, label_Action)
    METHODS(OnClickAction)
};
