#pragma once
#include "cards/items/ItemUnit.h"
#include "ui/UIBase.h"
#include "ui/boxes/MessageBoxData.h"

class Button;
class Image;
class Text;
class UnitItemUI;

// A letter with a picture: an invitation's code, or the plea to rate the game.
class SpecialMailViewBoxUI : public UIBase {
public:
    // None for a plain letter.
    static Ref<SpecialMailViewBoxUI> Open(int mailType, int64_t mailUID, int specialCode, const ItemUnitEx& reward);
    static void Close();  // as cancelled

    void OnBackKey() override { OnClickClose(); }

private:
    void ApplyInvitation(int64_t mailUID, int code, const ItemUnitEx& reward);
    void ApplyStarPoint(int64_t mailUID);
    void Show(std::string_view picture, std::string_view desc, int okStringID, const ItemUnitEx& reward);
    void Answer(MsgID answer);
    void OnClickOK() { Answer(MsgID::Ok); }
    void OnClickClose() { Answer(MsgID::Cancel); }

    Ref<Image> image_BG;
    Ref<Text> text_Desc;
    Ref<Button> button_OK;
    Ref<UnitItemUI> unit_reward;
    Action<MsgID> onMessage;

    FIELDS(UIBase, image_BG, text_Desc, button_OK, unit_reward)
    METHODS(OnClickOK, OnClickClose)
};
