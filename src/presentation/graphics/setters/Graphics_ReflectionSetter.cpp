#include "presentation/graphics/ValueSetter.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/ReflectionProbe.h"

namespace Graphics {
struct Reflection : EnvKey {
    float intensity = 0;

    template <class F>
    static void Each(F visit) {
        visit(&Reflection::intensity);
    }
};
}  // namespace Graphics

// How much shiny surfaces mirror, by the probe on its object.
class Graphics_ReflectionSetter : public Graphics::ValueSetter<Graphics::Reflection> {
public:
    bool SET(const Graphics::Reflection& data) override {
        if (!Find()) return false;
        reflection->intensity = data.intensity;
        return true;
    }
    bool GET(Graphics::Reflection& data) override {
        if (!Find()) return false;
        data.intensity = reflection->intensity;
        return true;
    }

private:
    bool Find() { return reflection || (reflection = object().Get<ReflectionProbe>()); }

    Ref<ReflectionProbe> reflection;

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_ReflectionSetter)
