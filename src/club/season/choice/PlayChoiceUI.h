#pragma once
#include "ui/UIBase.h"

class Text;

// One of a few that stand side by side in the boxes before a game: a way to play it, or a setting of that way.
class PlayChoiceUI : public UIBase {
public:
    void SetName(int stringID);
    void SetChosen(bool isChosen);
    void SetUsable(bool isUsable);  // else a cover takes its taps

private:
    Ref<Text> uiName;
    Ref<SceneObject> obj_Check, uiBlock;

    FIELDS(UIBase, uiName, obj_Check, uiBlock)
};
