#include "ui/UIManager.h"

#include "runtime/object/Reflect.h"

COMPONENT(UIManager)

void UIManager::Clear() {
    for (auto& ui : std::exchange(uiBases, {}))
        if (ui) ui->Clear();
}

bool UIManager::Shuts() {
    // By index: closing one may open or remove others.
    for (size_t i = 0; i < uiBases.size(); ++i)
        if (auto ui = uiBases[i]; ui && ui->isActive() && ui->Shuts()) return true;
    return false;
}

void UIManager::ShutsAll() {
    for (size_t i = 0; i < uiBases.size(); ++i)
        if (auto ui = uiBases[i]; ui && ui->isActive()) ui->Shuts();
}

void UIManager::SetActive(bool value, int index) {
    if (auto ui = Slot(index)) ui->SetActive(value);
}

void UIManager::SetActiveAll(bool value, const Ref<UIBase>& ignoreUI) {
    for (size_t i = 0; i < uiBases.size(); ++i)
        if (auto ui = uiBases[i]; ui && ui != ignoreUI) ui->SetActive(value);
}

void UIManager::Attach(SceneObject& uiObject, const Ref<SceneObject>& uiParent) const {
    SceneObject* parent = uiParent ? uiParent.get() : &object();
    for (SceneObject* at = &uiObject; at; at = at->parent())
        if (at == parent) return;
    uiObject.SetParent(parent);
}

void UIManager::PutIntoSlot(int index, UIBase& added, bool active, bool isStatic) {
    Ref<UIBase> ui = uiBases.at(size_t(index)) = &added;
    ui->Init();
    ui->SetActive(active);
    ui->isStatic = isStatic;
}

void UIManager::Remove(int index) {
    auto ui = Slot(index);
    if (!ui) return;
    uiBases[size_t(index)] = {};
    ui->Clear();
    DestroyObject(ui);
}

void UIManager::RemoveAll() {
    for (size_t i = 0; i < uiBases.size(); ++i) Remove(int(i));
}
