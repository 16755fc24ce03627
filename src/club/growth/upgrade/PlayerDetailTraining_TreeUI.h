#pragma once
#include "cards/PlayerBaseList.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class CardTreeNodeUI;
class Image;
class Text;
class UnitPoolUI;

// From which card a player's season starts and into which it grows; where there is no such way, the cards of its class.
class PlayerDetailTraining_TreeUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& card);  // none hides it

private:
    void ShowKinds(const PlayerList& cards, const PlayerBase& own);
    void ShowPrice(const PlayerBase& own);

    Ref<CardTreeNodeUI> uiBasic;
    Ref<UnitPoolUI> uiKinds;
    Ref<SceneObject> go_Arrow, go_Price;
    Ref<Image> image_Price;
    Ref<Text> label_Desc, label_Price;

    FIELDS(UIBase, uiBasic, uiKinds, go_Arrow, go_Price, image_Price, label_Desc, label_Price)
};
