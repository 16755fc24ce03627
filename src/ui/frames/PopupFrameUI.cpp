#include "ui/frames/PopupFrameUI.h"

#include "foundation/AppString.h"
#include "runtime/object/Reflect.h"
#include "ui/frames/PopupFrameRC.h"

COMPONENT(PopupFrameUI)

void PopupFrameUI::Init() {
    if (frameRc) return;
    frameRc = UIBase::MakeUI<PopupFrameRC>(&object(), UIResc("In_Common", "Popup" + NameOf(frameType) + "RC"));
    if (!frameRc) return;
    frameRc->object().SetFirst();
    frameRc->onClickClose = onClickClose;
    frameRc->SetIcon({});
    SetTitle(titleID);
}

void PopupFrameUI::SetTitle(std::string_view title) {
    if (frameRc) frameRc->SetTitle(title);
}

void PopupFrameUI::SetTitle(int stringID) {
    titleID = stringID;
    SetTitle(AppString::GetString(stringID));
}

void PopupFrameUI::SetCloseButton(bool value) {
    if (frameRc) frameRc->SetCloseButton(value);
}
