#include "presentation/graphics/ValueSetter.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/World.h"

namespace Graphics {
struct Ambient : EnvKey {
    Color ambientColor = Color::Clear();

    template <class F>
    static void Each(F visit) {
        visit(&Ambient::ambientColor);
    }
};
}  // namespace Graphics

// The light from all around.
class Graphics_AmbientSetter : public Graphics::ValueSetter<Graphics::Ambient> {
public:
    bool SET(const Graphics::Ambient& data) override {
        World::ambient = data.ambientColor;
        return true;
    }
    bool GET(Graphics::Ambient& data) override {
        data.ambientColor = World::ambient;
        return true;
    }

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_AmbientSetter)
