#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

namespace Net {
struct CardTrainingResult;
}
class PlayerBase;
class Slider;
class Text;
class UILabel;
class UnitPlayerUI;

// What a training has brought a player: the detail that rose, and his overall or his way to the next one.
class TrainedPlayerUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card, const Net::CardTrainingResult& trained);

private:
    Ref<UnitPlayerUI> uiPlayer;
    Ref<Text> label_Gain, label_Before;
    Ref<UILabel> label_Overall;
    Ref<SceneObject> go_Risen, go_Done;
    Ref<Slider> slider_ToNext;

    FIELDS(UIBase, uiPlayer, label_Gain, label_Before, label_Overall, go_Risen, go_Done, slider_ToNext)
};
