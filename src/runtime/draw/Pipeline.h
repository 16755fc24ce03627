#pragma once
#include <memory>
#include <string>
#include <unordered_map>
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

    // `samplers` names the pipeline's own textures, in the order of their units.
    Pipeline(std::string name, std::string vertex, std::string fragment, std::vector<std::string> samplers);

    // Makes the program for this material current, with its properties set. Without one, surfaces stay as they are.
    const Program& Use(const Material* material, TextureUnits& textures);

private:
    struct Made {
        Shared<Shader> keeps;  // so that no other shader can take its address
        std::unique_ptr<Program> program;
    };
    Made Make(const Material* material) const;
    std::unique_ptr<Program> Compile(const Shader* shader) const;

    std::string name, vertex, fragment;
    std::vector<std::string> samplers;
    std::unordered_map<const Shader*, Made> programs;
};
