#pragma once
#include "ui/UIBase.h"

class MyClubPromoteLineupUI;
class PlayerDetailPromoteUI;
class PlayerTrainingResultEffectBoxUI;
class Text;

// The club's cards, and beside them the training of the one that is picked.
class MyClubPromoteTrainingSceneUI : public UIBase {
public:
    void Init() override;
    void Clear() override;
    void Apply();     // afresh, or with the card that the player came here for
    void ComeBack();  // with points: he goes on where he was
    void Refresh();
    void OfferNext(PlayerTrainingResultEffectBoxUI& result);  // whoever waits for a training too

    Ref<PlayerDetailPromoteUI> uiPromote;

private:
    void ShowSelected();
    void OnClickTrainAll();
    void TrainAll();

    Ref<MyClubPromoteLineupUI> uiLineup;
    Ref<SceneObject> go_Panel, go_TrainAll;
    Ref<Text> label_TrainAll;

    FIELDS(UIBase, uiLineup, go_Panel, go_TrainAll, label_TrainAll)
    METHODS(OnClickTrainAll)
};
