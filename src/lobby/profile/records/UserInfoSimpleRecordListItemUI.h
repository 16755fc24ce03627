#pragma once
#include "runtime/object/Shared.h"
#include "ui/UIBase.h"

class Atlas;
class Image;
class Text;

// A line of the short record: how something stands below its title, and a mark of it at the right. Each of the two
// shows what it was given last.
class UserInfoSimpleRecordListItemUI : public UIBase {
public:
    void ApplyBottom(int stringID);
    void ApplyBottom(int mid, std::string_view text);  // a rank, and what it is called
    void ApplyRight_State(int stringID);
    void ApplyRight_Image(const Shared<Atlas>& atlas, std::string_view name);
    void ApplyRight_Overall(int overall);
    void ApplyRight_Number(int64_t number);

private:
    void ShowRight(const SceneObject& mark);

    Ref<Text> label_TypeA, label_TypeB, label_TypeB_Mid, label_TypeB_Rear;
    Ref<Text> label_State, label_Number;
    Ref<Image> sprite_Image;

    FIELDS(UIBase, label_TypeA, label_TypeB, label_TypeB_Mid, label_TypeB_Rear, label_State, label_Number, sprite_Image)
};
