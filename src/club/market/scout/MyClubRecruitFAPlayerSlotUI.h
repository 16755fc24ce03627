#pragma once
#include "ui/UIBase.h"

class PlayerCard_Large;
class Text;
class UISprite;
class UnitButton;
namespace MyClub {
struct RecruitFASlot;
}

// A place for a free agent: he can be signed, he has been, or the place isn't open yet.
class MyClubRecruitFAPlayerSlotUI : public UIBase {
public:
    void Init() override;
    // The next closed place can be opened, those after it can't.
    void Apply(const MyClub::RecruitFASlot& slot, bool isNext, bool hasScouter);
    void ShowTime(std::string_view left);

    Action<> onRecruit, onOpen;

private:
    Ref<UISprite> image_Bg, image_Light;
    Ref<PlayerCard_Large> uiCard;
    Ref<SceneObject> goLockGroup, goOpenGroup, goCompleteGroup, goTime;
    Ref<UnitButton> uiRecruit, uiSlotOpen;
    Ref<Text> text_RemainTime;

    FIELDS(UIBase, image_Bg, image_Light, uiCard, goLockGroup, goOpenGroup, goCompleteGroup, goTime, uiRecruit,
           uiSlotOpen, text_RemainTime)
};
