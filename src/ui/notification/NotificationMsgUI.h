/*
 * Declares the popup for a single kind of news, which is opened with a type and can be given
 * another through Apply.
 */
#pragma once
#include "facts/notification/Notification.h"
#include "ui/UIBase.h"

class Image;
class Text;
class UnitStringUI;

// Tells about one kind of news when the player comes to where it happened.
class NotificationMsgUI : public UIBase {
public:
    static Ref<NotificationMsgUI> Open(Notification::Type type);
    static void Close();

    void Init() override;
    // Hides the popup just as OnClickClose does; the sound of the button is a separate method.
    void OnBackKey() override { SetActive(false); }
    void Apply(Notification::Type type);

private:
    void OnClickClose() { SetActive(false); }
    void OnSoundOK();
    void SetIcon();
    void SetMessage();

    Ref<UnitStringUI> unit_Strings;
    Ref<Image> sprite_ResetIcon, sprite_ExpireIcon, sprite_CancelIcon;
    Ref<Text> label_Desc;
    // SetIcon and SetMessage take no argument and work from this, so it must be current before
    // they run.
    Notification::Type notificationType = Notification::Type::None;

    FIELDS(UIBase, unit_Strings, sprite_ResetIcon, sprite_ExpireIcon, sprite_CancelIcon, label_Desc)
    METHODS(OnClickClose, OnSoundOK)
};
