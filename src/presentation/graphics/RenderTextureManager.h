#pragma once
#include <map>

#include "foundation/Singleton.h"
#include "presentation/graphics/RenderTextureBuilder.h"

// Keeps them: each text is drawn once.
class RenderTextureManager : public RenderTextureBuilder, public Singleton<RenderTextureManager> {
public:
    void AddRenderTexture(const std::string& text, const Shared<Font>& font);
    Shared<Texture> GetTexture(const std::string& text);  // in the default font, unless it was added in another

private:
    std::map<std::string, Shared<Texture>> table;
};
