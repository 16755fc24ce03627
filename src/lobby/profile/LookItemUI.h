#pragma once
#include "runtime/object/Action.h"
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Image;
struct Sprite;

// An emblem or a lobby skin in its box.
class LookItemUI : public UIBase {
public:
    void Apply(const Shared<Sprite>& icon, bool isOwned, bool isWorn, Action<> onClickItem);
    void ShowChosen(bool isChosen);

private:
    void OnClick();

    Ref<Image> image;
    Ref<SceneObject> lockGroup, equipGroup, chosenMark;
    Action<> onClickItem;

    FIELDS(UIBase, image, lockGroup, equipGroup, chosenMark)
    METHODS(OnClick)
};
