#include "runtime/draw/Texture.h"

#include <algorithm>

#include "runtime/draw/DeadHandles.h"

Texture::Texture(std::string name, int width, int height, Format format)
    : name(std::move(name)),
      width(width),
      height(height),
      format(format),
      pixels(size_t(width) * height * (format == Format::Rgba ? 4 : 1)),
      changedBottom(height) {}

Texture::~Texture() {
    if (handle) DeadHandles::Inst().textures.push_back(handle);
}

void Texture::Changed(int top, int bottom) {
    bool clean = changedTop == changedBottom;
    changedTop = clean ? top : std::min(changedTop, top);
    changedBottom = clean ? bottom : std::max(changedBottom, bottom);
}

DeadHandles& DeadHandles::Inst() {
    static auto* handles = new DeadHandles;
    return *handles;
}
