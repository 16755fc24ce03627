#include "presentation/graphics/ValueSetter.h"
#include "runtime/object/Reflect.h"

namespace Graphics {
struct Rotation : EnvKey {
    Quat value{1, 0, 0, 0};

    template <class F>
    static void Each(F visit) {
        visit(&Rotation::value);
    }
};
}  // namespace Graphics

// Which way its object faces: the sun goes down.
class Graphics_RotationSetter : public Graphics::ValueSetter<Graphics::Rotation> {
public:
    bool SET(const Graphics::Rotation& data) override {
        object().SetWorldRotation(data.value);
        return true;
    }
    bool GET(Graphics::Rotation& data) override {
        data.value = object().WorldRotation();
        return true;
    }

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_RotationSetter)
