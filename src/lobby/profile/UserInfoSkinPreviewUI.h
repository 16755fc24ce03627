/*
 * A preview that starts at a skin's first picture and moves one page at a time, relying on its
 * buttons being disabled at either end to stay in range.
 */
#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
struct Sprite;

// Leafs through the pictures of a lobby skin.
class UserInfoSkinPreviewUI : public UIBase {
public:
    void Apply(int skinTID);

    bool Shuts() override;

private:
    void ShowPage(int page);
    void OnClickPrev() { ShowPage(currPage - 1); }
    void OnClickNext() { ShowPage(currPage + 1); }
    void OnClickClose() { Shuts(); }

    Ref<Text> txtSkinName;
    Ref<Image> skinItemUI;
    Ref<Button> button_Prev, button_Next;
    // Holds no empty entries, so a page number is an index into it.
    std::vector<Shared<Sprite>> pictures;
    int currPage = 0;

    FIELDS(UIBase, txtSkinName, skinItemUI, button_Prev, button_Next)
    METHODS(OnClickPrev, OnClickNext, OnClickClose)
};
