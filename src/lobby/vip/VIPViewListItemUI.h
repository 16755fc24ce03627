#pragma once
#include "cards/items/ItemUnit.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class ClipAnimation;
class Text;
class UISprite;
class UnitItemUI;

// A day of the pass's calendar, or what the pass gives at once.
class VIPViewListItemUI : public UIBase {
public:
    NESTED_ENUM(Type, DayItem, BaseItem)
    NESTED_ENUM(State, None, Pass, Check)  // still to come, missed, given

    void Apply(int day, const ItemUnit& item, Type type, State state, bool bLast, bool bAni);

private:
    void ShowState(State state);
    void PlayAnimation();
    void ShowDetail(bool value);
    void OnClickItemDetail() { ShowDetail(!bItemDetail); }

    Ref<SceneObject> go_BaseBGGroup, go_DayBGGroup, go_PassGroup, go_CheckGroup, go_ItemDetail, btn_ItemDetail;
    Ref<UISprite> sprite_Arrow, sprite_Plus;  // lead to its neighbour
    Ref<UnitItemUI> unit_Item;
    Ref<Text> label_DayTitle, label_ItemName, label_ItemDetail;
    Ref<ClipAnimation> ani_CheckAni;
    State itemState = State::None;
    bool bItemDetail = false;

    FIELDS(UIBase, go_BaseBGGroup, go_DayBGGroup, go_PassGroup, go_CheckGroup, go_ItemDetail, btn_ItemDetail,
           sprite_Arrow, sprite_Plus, unit_Item, label_DayTitle, label_ItemName, label_ItemDetail, ani_CheckAni)
    METHODS(OnClickItemDetail)
};
