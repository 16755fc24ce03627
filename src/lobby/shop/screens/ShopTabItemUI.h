#pragma once
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
struct ShopCategoryData;
struct ShopKindData;

// A tab for a department or a shelf of the shop, with a dot while something there is free.
class ShopTabItemUI : public UIBase {
public:
    void Apply(const ShopKindData& kind, bool isLast);
    void Apply(const ShopCategoryData& category);
    void SetSelect(bool isSelected);

    Action<int> onSelectTab;  // gets the kind or the category

private:
    void Show(const std::string& name, const std::string& icon, bool isNotification);
    void OnClickTab();

    Ref<Image> image_Icon;
    Ref<Text> text_Name;
    Ref<Button> button_Object;
    Ref<SceneObject> image_Line, go_Chosen, go_gameNoti;
    int TID = 0;

    FIELDS(UIBase, image_Icon, text_Name, button_Object, image_Line, go_Chosen, go_gameNoti)
    METHODS(OnClickTab)
};
