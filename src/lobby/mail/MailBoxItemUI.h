#pragma once
#include "facts/mail/MailBox.h"
#include "ui/UIBase.h"

class Text;
class UnitItemUI;

// One letter: who sent it, what is in it, and how long it waits.
class MailBoxItemUI : public UIBase {
public:
    void Apply(const Mail::MailData& mail, int index);
    void SetSelect(bool isSelected);
    int64_t mailUID() const { return mailData.mailUID; }

    Action<int64_t> onRecv, onDelete, onSelect;

protected:
    void OnFrame() override;

private:
    void ApplyContents();
    void ApplyExpireTime();
    void OnClickRecv() { onRecv(mailUID()); }
    void OnClickDelete() { onDelete(mailUID()); }
    void OnClickSelect() { onSelect(mailUID()); }

    Ref<UnitItemUI> unit_ItemUI;
    Ref<Text> text_Contents, text_ExpireTime;
    Ref<SceneObject> go_Stripe, go_Select, go_Card, go_Soon;
    Mail::MailData mailData;
    int64_t shownSeconds = 0;

    FIELDS(UIBase, unit_ItemUI, text_Contents, text_ExpireTime, go_Stripe, go_Select, go_Card, go_Soon)
    METHODS(OnClickRecv, OnClickDelete, OnClickSelect)
};
