#pragma once
#include "ui/UIBase.h"

class Button;
class MailBoxItemUI;
class Text;
class UnitScrollRectUI;

// The page of letters: they are taken one by one or five at a time, or thrown away.
class MailBoxUI : public UIBase {
public:
    void Apply();  // it stays blank until all letters have arrived

private:
    void ApplyScroll();
    void ApplyRow(MailBoxItemUI& row, int index);
    void ApplyReceiveAll();
    void WarnOfExpiry();
    bool OpenSpecial(int64_t mailUID);  // false for a plain letter
    void OnReceiveAll();
    void OnReceiveMail(int64_t mailUID);
    void OnDeleteMail(int64_t mailUID);
    void OnSelectMail(int64_t mailUID);

    Ref<UnitScrollRectUI> unitScroll;
    Ref<SceneObject> goEmpty;
    Ref<Text> text_Count;
    Ref<Button> button_RecvAll;

    FIELDS(UIBase, unitScroll, goEmpty, text_Count, button_RecvAll)
    METHODS(OnReceiveAll)
};
