#pragma once
#include <string>

#include "runtime/base/Color.h"
#include "runtime/object/Component.h"
#include "runtime/object/Shared.h"

class Graphic;
class Material;
class Texture;

// Gives the graphic of its object a shader, and that shader the fields of the component: animations move them.
class ShaderEffect : public Component {
public:
    Shared<Material> material() const { return animat; }

protected:
    void OnStarted() override;
    void Write(std::string_view property, float value);
    void Write(std::string_view property, const Color& value);

private:
    Ref<Graphic> graphic;
    Shared<Material> animat;
    std::string shader;       // for a graphic without a material
    Shared<Texture> picture;  // the one that moves

    FIELDS(Component, shader, picture)
};
