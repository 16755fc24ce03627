#include "lobby/dashboard/DashBoardContentGroupUI.h"

#include "runtime/object/Reflect.h"

COMPONENT(DashBoardContentGroupUI)

void DashBoardContentGroupUI::Init() {
    for (auto& content : contents) {
        content->onCenterOn = Bind(this, [this](int page) { onCenterOn(page); });
        content->Init();
    }
}

void DashBoardContentGroupUI::ChangeContent(int content) {
    currentContents = size_t(content) < contents.size() ? contents[size_t(content)] : nullptr;
    for (auto& each : contents) each->SetActive(each == currentContents);
    if (currentContents) currentContents->Apply();
}
