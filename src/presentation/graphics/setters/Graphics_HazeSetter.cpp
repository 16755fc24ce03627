#include "presentation/graphics/ValueSetter.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/World.h"

namespace Graphics {
struct Haze : EnvKey {
    Color color = Color::Clear();

    template <class F>
    static void Each(F visit) {
        visit(&Haze::color);
    }
};
}  // namespace Graphics

// The colour of what is far away, which is that of the sky above the horizon.
class Graphics_HazeSetter : public Graphics::ValueSetter<Graphics::Haze> {
public:
    using ValueSetter::Setting;
    // The sky keeps its picture from one time to the next, so the haze doesn't run ahead of it.
    void Setting(int key, float, float changeTime) override { ValueSetter::Setting(key, 0, changeTime); }

    bool SET(const Graphics::Haze& data) override {
        World::fog.color = data.color;
        return true;
    }
    bool GET(Graphics::Haze& data) override {
        data.color = World::fog.color;
        return true;
    }

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_HazeSetter)
