#include "ui/frames/PopupFrameRC.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"

COMPONENT(PopupFrameRC)

void PopupFrameRC::SetTitle(std::string_view title) { UIUtil::SetText(text_Title, title); }

void PopupFrameRC::SetIcon(const Shared<Sprite>& icon) {
    UIUtil::SetActive(go_Dummy, !icon);
    UIUtil::SetActive(image_Icon, bool(icon));
    UIUtil::SetImage(image_Icon, icon);
}

void PopupFrameRC::SetCloseButton(bool value) { UIUtil::SetActive(go_CloseButton, value); }

void PopupFrameRC::OnClickClose() { onClickClose(); }
