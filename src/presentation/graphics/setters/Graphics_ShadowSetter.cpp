#include "presentation/graphics/setters/Graphics_ShadowSetter.h"

#include "runtime/object/Reflect.h"

COMPONENT(Graphics_ShadowSetter)

template <class F>
void Graphics_ShadowSetter::EachObject(F visit) {
    std::erase_if(objList, [](auto& object) { return object.expired(); });
    for (size_t i = 0; i < objList.size(); ++i)
        if (auto object = objList[i].lock()) visit(*object);
}

void Graphics_ShadowSetter::Remove(const Shared<Graphics::ShadowObject>& object) {
    auto found = std::find_if(objList.begin(), objList.end(), [&](auto& one) { return one.lock() == object; });
    if (found != objList.end()) objList.erase(found);
}

void Graphics_ShadowSetter::Setting(int key, float lerp, float changeTime) {
    table.Bring(key, lerp, Graphics::ShadowObject::tblData);
    EachObject([&](auto& object) { object.SetShadow(changeImmediately ? 0 : changeTime); });
}

void Graphics_ShadowSetter::Changing(float deltaTime) {
    EachObject([&](auto& object) { object.Refresh(deltaTime); });
}
