#pragma once
#include "cards/PlayerBaseList.h"
#include "ui/UIBase.h"

class Button;
class Image;
class Text;
struct MyClubPointChangeData;

// Picks all cards of one kind, and counts them.
class KindSlotUI : public Component {
public:
    void Apply(Row<MyClubPointChangeData> row);  // none hides it
    void Refresh(const PlayerList& cards);

    Row<MyClubPointChangeData> data;
    bool isSel = false;
    Ref<Button> button;
    Ref<Image> image_Kind;
    Ref<SceneObject> image_Select;
    Ref<Text> text_Name, text_Count;

    FIELDS(Component, button, image_Kind, image_Select, text_Name, text_Count)
};

// The points that the player has and those that the picked cards would give; slots pick all cards of a kind.
class MyClubPromoteChangeUI : public UIBase {
public:
    void Init() override;
    void Apply(bool forTraining);  // else for skills
    void Refresh(const PlayerList& cards);
    void Refresh_Point();

    Action<int64_t, int64_t> onPointChange;  // the least and the most
    Action<const MyClubPointChangeData&, bool> onSelectSlot;

private:
    void OnClickSlot(KindSlotUI& slot);
    void OnClickChange();

    bool isTP = true;
    int64_t minPoint = 0, maxPoint = 0;  // with the trainer's share
    std::vector<Ref<KindSlotUI>> uiSlots;
    Ref<Text> text_Desc, text_CurTitle, text_GetTitle, text_CurPoint, text_GetPoint, text_Picked;
    Ref<Image> image_Point;
    Ref<Button> button_Get;

    FIELDS(UIBase, uiSlots, text_Desc, text_CurTitle, text_GetTitle, text_CurPoint, text_GetPoint, text_Picked,
           image_Point, button_Get)
    METHODS(OnClickChange)
};
