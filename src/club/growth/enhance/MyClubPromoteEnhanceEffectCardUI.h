#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class MyClubPromoteEnhanceStatUI;
class PlayerBase;
class PlayerCard_Large;
class Text;
class UILabel;

// A card after an enhancement, with its level and ratings before and now.
class MyClubPromoteEnhanceEffectCardUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card, int oldLevel, bool isSuccess, bool isRecovery);

private:
    Ref<PlayerCard_Large> cardUI;
    Ref<MyClubPromoteEnhanceStatUI> statUI;
    Ref<SceneObject> go_Success, go_Protected, go_Shield, go_Failure;
    Ref<Text> txt_title, txt_desc, txt_current;
    Ref<UILabel> txt_next;

    FIELDS(UIBase, cardUI, statUI, go_Success, go_Protected, go_Shield, go_Failure, txt_title, txt_desc, txt_current,
           txt_next)
};
