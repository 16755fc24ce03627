#pragma once
#include "presentation/graphics/environment/DataTable.h"
#include "presentation/graphics/environment/EnvSetter.h"
#include "presentation/graphics/setters/ShadowObject.h"

// Gives all shadow objects their colour, and moves their fades.
class Graphics_ShadowSetter : public Graphics::EnvSetter {
public:
    Graphics::DataTable<Graphics::ShadowData> table;

    // One whose owner is gone leaves by itself.
    static void Register(const Shared<Graphics::ShadowObject>& object) { objList.push_back(object); }
    static void Remove(const Shared<Graphics::ShadowObject>& object);

    void Setting(int key) override { Setting(key, 0, 0); }
    void Setting(int key, float lerp, float changeTime) override;
    void Changing(float deltaTime) override;

private:
    template <class F>
    static void EachObject(F visit);

    static inline std::vector<std::weak_ptr<Graphics::ShadowObject>> objList;

    FIELDS(Graphics::EnvSetter, table)
};
