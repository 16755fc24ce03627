#include "runtime/draw/Renderer.h"

#include <epoxy/gl.h>
#include <png.h>

#include "runtime/base/Error.h"
#include "runtime/draw/DeadHandles.h"
#include "runtime/draw/RenderTexture.h"

namespace {
void Free(std::vector<uint32_t>& handles, void (*end)(GLsizei, const GLuint*)) {
    if (handles.empty()) return;
    end(GLsizei(handles.size()), handles.data());
    handles.clear();
}
}  // namespace

Renderer::Renderer() : interface(textures) {}

void Renderer::Begin(IntPair newSize, Color background) {
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    target = 0;
    size = newSize;
    flipped = false;
    fields = 0;
    changes.Forget();
    Clear(background);
}

void Renderer::Begin(const RenderTexture& texture, Color background) {
    textures.Target(texture);
    if (std::ranges::find(repainted, &texture) == repainted.end()) repainted.push_back(&texture);
    target = texture.frame;
    size = texture.size();
    flipped = true;
    fields = 0;
    changes.Forget();
    Clear(background);
}

void Renderer::FreeDeadHandles() {
    DeadHandles& dead = DeadHandles::Inst();
    if (!dead.textures.empty()) textures.Forget();
    Free(dead.textures, [](GLsizei n, const GLuint* h) { glDeleteTextures(n, h); });
    Free(dead.frames, [](GLsizei n, const GLuint* h) { glDeleteFramebuffers(n, h); });
    Free(dead.buffers, [](GLsizei n, const GLuint* h) { glDeleteBuffers(n, h); });
    Free(dead.arrays, [](GLsizei n, const GLuint* h) { glDeleteVertexArrays(n, h); });
}

void Renderer::Clear(Color c) {
    FreeDeadHandles();
    glViewport(0, 0, size.x, size.y);
    glClearColor(c.r * c.a, c.g * c.a, c.b * c.a, c.a);
    glClear(GL_COLOR_BUFFER_BIT);
}

void Renderer::Draw(const RenderScene& scene, const View& view) {
    if (!scenes) scenes = std::make_unique<ScenePass>(textures);
    scenes->Draw(scene, view, target, size, flipped, target ? 1 : sharpness.share());
    fields += target == 0;
}

bool Renderer::BeginWithFieldAgain(IntPair wanted) {
    if (fields != 1 || size != wanted) return false;
    Begin(size);
    scenes->ShowAgain();
    glViewport(0, 0, size.x, size.y);
    fields = 1;
    return true;
}

void Renderer::Draw(const DrawList& list) { interface.Draw(list, size, flipped); }

void Renderer::DrawOver(const DrawList& list) {
    if (!veil || veil->size() != size) {
        veil = MakeShared<RenderTexture>("veil", size);
        veilChanges.Forget();
    }
    const std::vector<Box>& changed = veilChanges.Find(list, size, repainted);
    repainted.clear();
    if (!changed.empty()) {
        textures.Target(*veil);
        glClearColor(0, 0, 0, 0);
        for (const Box& box : changed) interface.DrawAnew(list, size, box);
        glBindFramebuffer(GL_FRAMEBUFFER, target);
    }
    interface.Lay(*veil, veilChanges.Covered());
}

bool Renderer::DrawPage(const DrawList& list, IntPair newSize) {
    if (!page || page->size() != newSize) {
        page = MakeShared<RenderTexture>("page", newSize);
        changes.Forget();
    }
    target = 0;
    size = newSize;
    flipped = false;
    fields = 0;
    FreeDeadHandles();
    textures.Target(*page);
    glViewport(0, 0, size.x, size.y);
    glClearColor(emptyWindow.r, emptyWindow.g, emptyWindow.b, 1);
    const std::vector<Box>& changed = changes.Find(list, size);
    for (const Box& box : changed) interface.DrawAnew(list, size, box);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    glBlitFramebuffer(0, 0, size.x, size.y, 0, 0, size.x, size.y, GL_COLOR_BUFFER_BIT, GL_NEAREST);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
    return !changed.empty();
}

void Renderer::Paint(const RenderTexture& texture, const DrawList& list) {
    Begin(texture);
    Draw(list);
    textures.Shrink(texture);
}

void Renderer::Finish() { glFinish(); }

std::vector<uint8_t> Renderer::Pixels() const {
    size_t row = size_t(size.x) * 4;
    std::vector<uint8_t> pixels(row * size.y);
    glPixelStorei(GL_PACK_ALIGNMENT, 1);
    glReadPixels(0, 0, size.x, size.y, GL_RGBA, GL_UNSIGNED_BYTE, pixels.data());
    if (flipped) return pixels;
    for (size_t top = 0, bottom = size_t(size.y) - 1; top < bottom; ++top, --bottom)
        std::swap_ranges(&pixels[top * row], &pixels[top * row] + row, &pixels[bottom * row]);
    for (size_t i = 3; i < pixels.size(); i += 4) pixels[i] = 255;  // nothing shines through a window
    return pixels;
}

void Renderer::SavePicture(const std::string& path) const {
    std::vector<uint8_t> pixels = Pixels();
    png_image picture{};
    picture.version = PNG_IMAGE_VERSION;
    picture.width = uint32_t(size.x);
    picture.height = uint32_t(size.y);
    picture.format = PNG_FORMAT_RGBA;
    if (!png_image_write_to_file(&picture, path.c_str(), 0, pixels.data(), 0, nullptr))
        throw Error("the picture " + path + " can't be written: " + picture.message);
}
