#include "presentation/graphics/setters/Graphics_ActiveSetter.h"

#include "presentation/graphics/setters/Graphics_ShadowSetter.h"
#include "runtime/object/Reflect.h"

COMPONENT(Graphics_ActiveSetter)

Graphics::IActive& Graphics_ActiveSetter::ActObject() {
    if (actObject) return *actObject;
    if (actType == ActiveType::Shadow) {
        auto shadow = MakeShared<Graphics::ShadowObject>(&object(), false);
        Graphics_ShadowSetter::Register(shadow);
        actObject = std::shared_ptr<Graphics::IActive>(shadow);
    } else if (actType == ActiveType::ReceiveShadows) {
        actObject = std::make_shared<Graphics::ReceiveShadows>(&object());
    } else {
        actObject = std::make_shared<Graphics::ObjectActive>(&object());
    }
    return *actObject;
}

void Graphics_ActiveSetter::Setting(int key, float lerp, float changeTime) {
    Graphics::Active data;
    if (table.Bring(key, lerp, data)) ActObject().SetActive(!data.inactive, changeImmediately ? 0 : changeTime);
}

void Graphics_ActiveSetter::Changing(float deltaTime) {
    if (actObject) actObject->Update(deltaTime);
}

void Graphics_ActiveSetter::OnChangeActiveObject(ActiveType type, bool force) {
    if (type == actType && !force) return;
    actObject = nullptr;
    actType = type;
}
