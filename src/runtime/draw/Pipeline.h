#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "runtime/draw/Program.h"
#include "runtime/object/Shared.h"

class Material;
class Shader;
class TextureUnits;

// One way to draw (the interface, a mesh, its shadow), compiled for each shader it meets. Its fragment stage makes
// a Surface, lets the shader Paint it, and brings it to the screen.
class Pipeline {
public:
    static constexpr uint32_t materialUnits = 8;  // a material's textures come after the pipeline's own

    // What only some pictures need. Without a card every line of a program is paid for, used or not, so each set of
    // them gets a program of its own; the stages ask for them with #ifdef SHADOWS, LAMPS …
    enum Extra : uint32_t {
        Shadows = 1,
        SoftShadows = 2,
        Lamps = 4,
        Fog = 8,
        Glow = 16,
        Mirror = 32,
        BakedLight = 64,
        BakedWay = 128
    };

    // `samplers` names the pipeline's own textures, in the order of their units.
    Pipeline(std::string name, std::string vertex, std::string fragment, std::vector<std::string> samplers);

    // Makes the program for this material current, with its properties set. Without one, surfaces stay as they are.
    const Program& Use(const Material* material, TextureUnits& textures, uint32_t extras = 0);

private:
    struct Made {
        Shared<Shader> keeps;  // so that no other shader can take its address
        std::unique_ptr<Program> program;
    };
    Made Make(const Material* material, uint32_t extras) const;
    std::unique_ptr<Program> Compile(const Shader* shader, uint32_t extras) const;

    std::string name, vertex, fragment;
    std::vector<std::string> samplers;
    std::map<std::tuple<const Shader*, uint32_t, int>, Made> programs;  // by shader, extras and detail
};
