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

void Texture::Resize(int newWidth, int newHeight) {
    if (width == newWidth && height == newHeight && !pixels.empty()) return;
    if (handle) DeadHandles::Inst().textures.push_back(std::exchange(handle, 0));
    width = newWidth;
    height = newHeight;
    pixels.assign(size_t(width) * height * (format == Format::Rgba ? 4 : 1), 0);
    changedTop = 0;
    changedBottom = height;
}

void Texture::Changed(int top, int bottom) {
    ++changes;
    bool clean = changedTop == changedBottom;
    changedTop = clean ? top : std::min(changedTop, top);
    changedBottom = clean ? bottom : std::max(changedBottom, bottom);
}

DeadHandles& DeadHandles::Inst() {
    static auto* handles = new DeadHandles;
    return *handles;
}
