#include "lobby/profile/records/UserSimpleRecordUI.h"

#include "lobby/profile/records/UserSimpleRecordPageUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"

COMPONENT(UserSimpleRecordUI)
COMPONENT(UserSimpleRecordPageUI)

void UserSimpleRecordUI::Init() {
    for (size_t i = 0; i < pageUIs.size(); ++i)
        buttonUIs[i]->onChange.Add(Bind(this, [this, i](bool isOn) { pageUIs[i]->SetActive(isOn); }));
}

void UserSimpleRecordUI::Apply() {
    for (auto& page : pageUIs) page->Apply();
    buttonUIs.front()->SetOn(true);
}
