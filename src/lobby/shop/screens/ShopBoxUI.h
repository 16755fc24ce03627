#pragma once
#include "facts/shop/GoodsData.h"
#include "ui/UIBase.h"

class ShopPageUI;
class TabFrameUI;
class Text;

namespace ShopBox {
// Where in the shop the player is.
struct SetInfo {
    void Set(int kind, int category);  // 0: the first of them
    // Whether the page must be made anew for so many goods, or can stay where it was turned to.
    bool OnCheckRefresh(size_t count);

    int shopKind = 0, shopCategory = 0;
    int prevKind = 0, prevCategory = 0;
    size_t shownCount = 0;
};
}  // namespace ShopBox

// The shop. It lies over the scene and below the top bar, and shows itself once the service has sent its goods.
class ShopBoxUI : public UIBase {
public:
    static void Open(int kind, int category);
    static void Active();       // its first goods have come
    static void RefreshList();  // asks for them again

    void Init() override;
    void OnBackKey() override { ClosePopup(); }

protected:
    void OnLateFrame() override;

private:
    static Ref<ShopBoxUI> Box();
    void Apply();
    void Refresh();
    void ApplyScroll();
    std::vector<GoodsData> GoodsOfShelf() const;
    void OnChangeMainCategory(int shopKind);
    void OnChangeSubCategory(int shopCategory);
    void OnRefreshList();
    void ClosePopup();

    Ref<ShopPageUI> uiPage;
    Ref<SceneObject> go_EmptyGroup;
    Ref<Text> text_Empty;
    Ref<TabFrameUI> tabFrameUI;
    ShopBox::SetInfo setInfo;
    bool isOpening = false;      // it waits for its first goods, and its tabs aren't the player's yet
    bool isSendRefresh = false;  // goods ran out in this frame

    FIELDS(UIBase, uiPage, go_EmptyGroup, text_Empty, tabFrameUI)
};
