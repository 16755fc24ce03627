#include "presentation/graphics/ValueSetter.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/Light.h"

namespace Graphics {
struct LightData : EnvKey {
    Color color = Color::Clear();
    float intensity = 0, strength = 0;

    template <class F>
    static void Each(F visit) {
        visit(&LightData::color), visit(&LightData::intensity), visit(&LightData::strength);
    }
};
}  // namespace Graphics

// Colour, strength and shadows of the light on its object.
class Graphics_LightSetter : public Graphics::ValueSetter<Graphics::LightData> {
public:
    bool SET(const Graphics::LightData& data) override {
        if (!Find()) return false;
        setlight->color = data.color;
        setlight->intensity = data.intensity;
        setlight->shadowStrength = data.strength;
        return true;
    }
    bool GET(Graphics::LightData& data) override {
        if (!Find()) return false;
        data.color = setlight->color;
        data.intensity = setlight->intensity;
        data.strength = setlight->shadowStrength;
        return true;
    }

private:
    bool Find() { return setlight || (setlight = object().Get<Light>()); }

    Ref<Light> setlight;

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_LightSetter)
