#include "runtime/draw/TextureUnits.h"

#include <epoxy/gl.h>

#include "runtime/asset/Picture.h"
#include "runtime/base/Log.h"
#include "runtime/draw/RenderTexture.h"

void TextureUnits::Bind(uint32_t unit, uint32_t handle) {
    if (bound[unit] == handle) return;
    glActiveTexture(GL_TEXTURE0 + unit);
    glBindTexture(GL_TEXTURE_2D, handle);
    bound[unit] = handle;
}

void TextureUnits::Set(uint32_t unit, const Texture* wanted) {
    const Texture& texture = wanted ? *wanted : white;
    bool fresh = !texture.handle;
    if (fresh) glGenTextures(1, &texture.handle);
    Bind(unit, texture.handle);
    if (!fresh && texture.changedTop == texture.changedBottom) return;
    glActiveTexture(GL_TEXTURE0 + unit);
    if (fresh) {
        Make(texture);
        texture.changedTop = 0;
        texture.changedBottom = texture.height;
    }
    if (!texture.packed.empty())
        Unpack(texture);
    else if (!texture.pixels.empty())
        Take(texture);
    texture.changedTop = texture.changedBottom = 0;
}

void TextureUnits::Make(const Texture& texture) {
    bool alpha = texture.format == Texture::Format::Alpha;
    glTexImage2D(GL_TEXTURE_2D, 0, alpha ? GL_R8 : GL_RGBA8, texture.width, texture.height, 0, alpha ? GL_RED : GL_RGBA,
                 GL_UNSIGNED_BYTE, nullptr);
    if (alpha) {  // reads as premultiplied white, so that shaders need not know
        const int whites[4] = {GL_RED, GL_RED, GL_RED, GL_RED};
        glTexParameteriv(GL_TEXTURE_2D, GL_TEXTURE_SWIZZLE_RGBA, whites);
    }
    int near = texture.smooth ? GL_LINEAR : GL_NEAREST;
    int edge = texture.repeats ? GL_REPEAT : GL_CLAMP_TO_EDGE;
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, near);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, texture.mipmaps ? GL_LINEAR_MIPMAP_LINEAR : near);
    constexpr float crisp = -0.7f;  // letters that are seen from the side would blur too early
    if (texture.mipmaps) glTexParameterf(GL_TEXTURE_2D, GL_TEXTURE_LOD_BIAS, crisp);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, edge);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, edge);
}

void TextureUnits::Take(const Texture& texture) {
    bool alpha = texture.format == Texture::Format::Alpha;
    int top = std::clamp(texture.changedTop, 0, texture.height);
    int bottom = std::clamp(texture.changedBottom, top, texture.height);
    size_t row = size_t(texture.width) * (alpha ? 1 : 4);
    glPixelStorei(GL_UNPACK_ALIGNMENT, 1);
    glTexSubImage2D(GL_TEXTURE_2D, 0, 0, top, texture.width, bottom - top, alpha ? GL_RED : GL_RGBA, GL_UNSIGNED_BYTE,
                    texture.pixels.data() + row * top);
    if (texture.mipmaps) glGenerateMipmap(GL_TEXTURE_2D);
}

void TextureUnits::Unpack(const Texture& texture) {
    try {
        Picture::Unpack(texture.packed, [&](int top, int rows, const uint8_t* pixels) {
            glTexSubImage2D(GL_TEXTURE_2D, 0, 0, top, texture.width, rows, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
        });
    } catch (const Error& error) {
        Log::Warning(texture.name + " can't be drawn: " + error.what());
    }
    if (texture.mipmaps) glGenerateMipmap(GL_TEXTURE_2D);
}

void TextureUnits::Target(const RenderTexture& texture) {
    if (!texture.frame) {
        Set(0, &texture);
        glGenFramebuffers(1, &texture.frame);
        glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture.handle, 0);
    }
    glBindFramebuffer(GL_FRAMEBUFFER, texture.frame);
}

void TextureUnits::Shrink(const RenderTexture& texture) {
    if (!texture.mipmaps) return;
    Set(0, &texture);
    glActiveTexture(GL_TEXTURE0);
    glGenerateMipmap(GL_TEXTURE_2D);
}
