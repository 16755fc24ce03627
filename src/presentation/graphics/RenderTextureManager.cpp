#include "presentation/graphics/RenderTextureManager.h"

#include "runtime/base/Utf.h"

void RenderTextureManager::AddRenderTexture(const std::string& text, const Shared<Font>& font) {
    constexpr size_t longName = 7;  // characters from which on a text is written smaller
    if (!table.contains(text)) table[text] = Build(text, Utf::Count(text) < longName ? 1 : 0.8f, font);
}

Shared<Texture> RenderTextureManager::GetTexture(const std::string& text) {
    AddRenderTexture(text, defaultFont);
    return table[text];
}
