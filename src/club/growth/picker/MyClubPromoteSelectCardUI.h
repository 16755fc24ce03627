#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class PlayerBase;
class PlayerCard_Large;

// A place for one chosen card. A tap asks for another.
class MyClubPromoteSelectCardUI : public UIBase {
public:
    void Init() override;
    void Apply(const Shared<PlayerBase>& card);  // none leaves it empty
    void OnActivePopup(bool show);               // the hint that this is where to go on

    Shared<PlayerBase> pBase;
    Action<> onClick;

private:
    Ref<PlayerCard_Large> cardUI;
    Ref<SceneObject> popupUI;

    FIELDS(UIBase, cardUI, popupUI)
};
