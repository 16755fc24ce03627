#include "runtime/draw/PicturePass.h"

#include <epoxy/gl.h>

#include "runtime/draw/TextureUnits.h"

namespace {
constexpr size_t keptSizes = 4;
constexpr int samples = 4;

const char* cornerStage = R"(#version 330 core
uniform float turn;  // -1 puts the first row below
out vec2 at;
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1);
    gl_Position = vec4(corner.x, corner.y * turn, 0, 1);
    at = corner * 0.5 + 0.5;
})";

const char* shrinkStage = R"(#version 330 core
uniform sampler2D picture;
uniform float above;
in vec2 at;
out vec4 result;
void main() {
    vec2 step = 1.0 / textureSize(picture, 0);
    result = vec4(0);
    for (int i = 0; i < 4; ++i) {
        vec2 way = vec2(i % 2, i / 2) * 2 - 1;
        result += max(texture(picture, at + way * step) - above, 0) / 4;
    }
})";

const char* blurStage = R"(#version 330 core
uniform sampler2D picture;
uniform vec2 step;
in vec2 at;
out vec4 result;
void main() {
    const float shares[5] = float[](0.204, 0.180, 0.124, 0.066, 0.028);
    result = texture(picture, at) * shares[0];
    for (int i = 1; i < 5; ++i)
        result += (texture(picture, at + step * i) + texture(picture, at - step * i)) * shares[i];
})";

const char* composeStage = R"(#version 330 core
uniform sampler2D picture;
uniform sampler2D glow;
uniform sampler2D soft;
uniform sampler2D depth;
uniform float bloom;
uniform vec4 focus;  // distance, blur for one unit of nearness, near, far
in vec2 at;
out vec4 result;
void main() {
    result = texture(picture, at);
    if (focus.y > 0) {
        float seen = texture(depth, at).r * 2 - 1;
        float away = 2 * focus.z * focus.w / (focus.w + focus.z - seen * (focus.w - focus.z));
        result = mix(result, texture(soft, at), clamp(abs(1 - focus.x / away) * focus.y, 0, 1));
    }
    if (bloom > 0) result.rgb += texture(glow, at).rgb * bloom;
})";

uint32_t MakeTexture(IntPair size, uint32_t format, uint32_t from, uint32_t type) {
    uint32_t texture = 0;
    glGenTextures(1, &texture);
    glActiveTexture(GL_TEXTURE0);
    glBindTexture(GL_TEXTURE_2D, texture);
    glTexImage2D(GL_TEXTURE_2D, 0, int(format), size.x, size.y, 0, from, type, nullptr);
    for (uint32_t filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER})
        glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    for (uint32_t wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    return texture;
}

uint32_t MakeSamples(IntPair size, uint32_t format, uint32_t place) {
    uint32_t buffer = 0;
    glGenRenderbuffers(1, &buffer);
    glBindRenderbuffer(GL_RENDERBUFFER, buffer);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, size.x, size.y);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    return buffer;
}
}  // namespace

PicturePass::Frame::Frame(IntPair size) : size(size) {
    glGenFramebuffers(1, &drawn);
    glBindFramebuffer(GL_FRAMEBUFFER, drawn);
    color = MakeSamples(size, GL_RGBA16F, GL_COLOR_ATTACHMENT0);
    depth = MakeSamples(size, GL_DEPTH_COMPONENT24, GL_DEPTH_ATTACHMENT);

    glGenFramebuffers(1, &resolved);
    glBindFramebuffer(GL_FRAMEBUFFER, resolved);
    resolvedColor = MakeTexture(size, GL_RGBA16F, GL_RGBA, GL_HALF_FLOAT);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, resolvedColor, 0);
    resolvedDepth = MakeTexture(size, GL_DEPTH_COMPONENT24, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, resolvedDepth, 0);

    glGenFramebuffers(4, small);
    for (int i = 0; i < 4; ++i) {
        glBindFramebuffer(GL_FRAMEBUFFER, small[i]);
        smallColor[i] = MakeTexture(smallSize(), GL_RGBA16F, GL_RGBA, GL_HALF_FLOAT);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, smallColor[i], 0);
    }
}

PicturePass::Frame::~Frame() {
    for (uint32_t buffer : {color, depth}) glDeleteRenderbuffers(1, &buffer);
    for (uint32_t texture : {resolvedColor, resolvedDepth}) glDeleteTextures(1, &texture);
    for (uint32_t frame : {drawn, resolved}) glDeleteFramebuffers(1, &frame);
    glDeleteTextures(4, smallColor);
    glDeleteFramebuffers(4, small);
}

PicturePass::PicturePass(TextureUnits& textures)
    : textures(textures),
      shrink("of small pictures", cornerStage, shrinkStage),
      blur("of blur", cornerStage, blurStage),
      compose("of camera effects", cornerStage, composeStage) {
    glGenVertexArrays(1, &nothing);
    for (Program* program : {&shrink, &blur}) {
        program->Use();
        glUniform1f(program->Place("turn"), 1);
    }
    compose.Use();
    glUniform1i(compose.Place("glow"), 1);
    glUniform1i(compose.Place("soft"), 2);
    glUniform1i(compose.Place("depth"), 3);
}

PicturePass::~PicturePass() { glDeleteVertexArrays(1, &nothing); }

void PicturePass::Begin(IntPair size, Color back) {
    auto known = std::find_if(frames.begin(), frames.end(), [&](const Frame& frame) { return frame.size == size; });
    if (known != frames.end()) {
        frames.splice(frames.begin(), frames, known);
    } else {
        frames.emplace_front(size);
        if (frames.size() > keptSizes) frames.pop_back();
        textures.Forget();
    }
    glBindFramebuffer(GL_FRAMEBUFFER, frames.front().drawn);
    glViewport(0, 0, size.x, size.y);
    glClearColor(back.r * back.a, back.g * back.a, back.b * back.a, back.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT);
}

void PicturePass::Fill(uint32_t target) {
    glBindFramebuffer(GL_FRAMEBUFFER, target);
    glBindVertexArray(nothing);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

void PicturePass::Blur(const Frame& frame, float above, Small into) {
    IntPair size = frame.smallSize();
    glViewport(0, 0, size.x, size.y);
    textures.Bind(0, frame.resolvedColor);
    shrink.Use();
    glUniform1f(shrink.Place("above"), above);
    Fill(frame.small[First]);
    blur.Use();
    textures.Bind(0, frame.smallColor[First]);
    glUniform2f(blur.Place("step"), 1.0f / float(size.x), 0);
    Fill(frame.small[Second]);
    textures.Bind(0, frame.smallColor[Second]);
    glUniform2f(blur.Place("step"), 0, 1.0f / float(size.y));
    Fill(frame.small[into]);
}

void PicturePass::Finish(const View& view, uint32_t target, IntPair corner, bool flipped) {
    const Frame& frame = frames.front();
    const View::DepthOfField& lens = view.depthOfField;
    bool focuses = lens.focalLength > 0, shines = view.bloom.intensity > 0;
    glBindFramebuffer(GL_READ_FRAMEBUFFER, frame.drawn);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, frame.resolved);
    glBlitFramebuffer(0, 0, frame.size.x, frame.size.y, 0, 0, frame.size.x, frame.size.y,
                      GL_COLOR_BUFFER_BIT | (focuses ? GL_DEPTH_BUFFER_BIT : 0), GL_NEAREST);
    glDisable(GL_BLEND);
    if (shines) Blur(frame, 1, Glow);
    if (focuses) Blur(frame, 0, Soft);

    textures.Bind(0, frame.resolvedColor);
    textures.Bind(1, frame.smallColor[Glow]);
    textures.Bind(2, frame.smallColor[Soft]);
    textures.Bind(3, frame.resolvedDepth);
    compose.Use();
    glUniform1f(compose.Place("turn"), flipped ? -1 : 1);
    glUniform1f(compose.Place("bloom"), view.bloom.intensity);
    // How wide a far point is on the film, in millimetres; the soft picture stands for 0.25.
    float film =
        lens.focalLength * lens.focalLength / (lens.aperture * std::max(lens.distance * 1000 - lens.focalLength, 1.0f));
    glUniform4f(compose.Place("focus"), lens.distance, focuses ? film / 0.25f : 0, view.near, view.far);
    glViewport(corner.x, corner.y, frame.size.x, frame.size.y);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    Fill(target);
}
