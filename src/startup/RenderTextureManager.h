#pragma once
#include <map>
#include <string>

#include "foundation/Singleton.h"
#include "runtime/draw/Texture.h"

// Written words as textures, for what stands on uniforms and walls. Each is drawn once, white on nothing.
class RenderTextureManager : public Singleton<RenderTextureManager> {
public:
    static constexpr int width = 512, height = 128;

    Shared<Texture> GetTexture(const std::string& text);

private:
    std::map<std::string, Shared<Texture>> table;
};
