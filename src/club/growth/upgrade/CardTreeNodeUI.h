#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
class PlayerBase;
class PlayerCard_Normal;
class Text;

// One of the cards that a player has for a season, on the ground of its class.
class CardTreeNodeUI : public UIBase {
public:
    void Apply(const Shared<PlayerBase>& design, const PlayerBase& own);  // the own card and its class stand out

private:
    Ref<PlayerCard_Normal> uiCard;
    Ref<Image> sprite_Class;
    Ref<Text> label_ClassName, label_Kind, label_Overall;
    Ref<SceneObject> go_Own;

    FIELDS(UIBase, uiCard, sprite_Class, label_ClassName, label_Kind, label_Overall, go_Own)
};
