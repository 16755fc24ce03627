#include "runtime/draw/PicturePass.h"

#include <epoxy/gl.h>

#include "runtime/device/Device.h"
#include "runtime/draw/TextureUnits.h"

namespace {
constexpr size_t keptSizes = 4;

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
in vec2 at;
out vec4 result;
void main() {
    vec2 step = 1.0 / textureSize(picture, 0);
    result = vec4(0);
    for (int i = 0; i < 4; ++i) {
        vec4 dot = texture(picture, at + (vec2(i % 2, i / 2) * 2 - 1) * step);
        result += vec4(dot.rgb * (1 / max(dot.a, 0.1) - 1), 1) / 4;  // how much brighter than white, the alpha says
    }
})";

// How far out of focus a place of the picture is, from 0 to 1.
const std::string lensText = R"(
uniform sampler2D depth;
uniform vec4 focus;  // distance, blur for one unit of nearness, near, far
float Blurred(vec2 at) {
    float seen = texture(depth, at).r * 2 - 1;
    float away = 2 * focus.z * focus.w / (focus.w + focus.z - seen * (focus.w - focus.z));
    return clamp(abs(1 - focus.x / away) * focus.y, 0, 1);
})";

// Only what is out of focus spreads: else who stands before it would have a halo.
const char* softenStage = R"(
uniform sampler2D picture;
in vec2 at;
out vec4 result;
void main() {
    vec2 step = 1.0 / textureSize(picture, 0);
    result = vec4(0);
    for (int i = 0; i < 4; ++i) {
        vec2 spot = at + (vec2(i % 2, i / 2) * 2 - 1) * step;
        result += vec4(texture(picture, spot).rgb, 1) * max(Blurred(spot), 0.04) / 4;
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

// Only those parts of the picture where anything shines.
const char* glowPartsStage = R"(#version 330 core
uniform sampler2D picture;
uniform float turn;
out vec2 at;
void main() {
    const ivec2 parts = ivec2(32, 18);
    const vec2 corners[6] = vec2[](vec2(0), vec2(1, 0), vec2(0, 1), vec2(0, 1), vec2(1, 0), vec2(1));
    int part = gl_VertexID / 6;
    vec2 first = vec2(part % parts.x, part / parts.x);
    vec3 light = vec3(0);
    for (int i = 0; i < 9; ++i)
        light = max(light, textureLod(picture, (first + vec2(i % 3, i / 3) / 2) / parts, 0).rgb);
    at = (first + corners[gl_VertexID % 6]) / parts;
    bool shines = max(light.r, max(light.g, light.b)) > 0.004;
    gl_Position = shines ? vec4(at.x * 2 - 1, (at.y * 2 - 1) * turn, 0, 1) : vec4(2, 2, 2, 1);
})";
constexpr int glowCorners = 32 * 18 * 6;

const char* glowStage = R"(#version 330 core
uniform sampler2D picture;
uniform float strength;
in vec2 at;
out vec4 result;
void main() { result = texture(picture, at) * strength; })";

// How the stages begin that lay a picture on its goal.
const std::string gradedStage = R"(#version 330 core
uniform vec2 grading;  // saturation, contrast
vec3 Graded(vec3 color) {
    if (grading == vec2(1)) return color;
    vec3 grey = vec3(dot(color, vec3(0.299, 0.587, 0.114)));
    return clamp(mix(vec3(0.5), mix(grey, color, grading.x), grading.y), 0, 1);
})";

const char* copyStage = R"(
uniform sampler2D picture;
uniform vec2 strength;  // of its colours, and the least it covers
in vec2 at;
out vec4 result;
void main() {
    vec4 dot = texture(picture, at);
    result = vec4(Graded(dot.rgb) * strength.x, max(dot.a, strength.y));
})";

const char* focusStage = R"(
uniform sampler2D picture;
in vec2 at;
out vec4 result;
void main() {
    vec4 soft = texture(picture, at);
    result = vec4(Graded(soft.rgb / max(soft.a, 0.01)), 1) * Blurred(at);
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

uint32_t MakeSamples(IntPair size, int samples, uint32_t format, uint32_t place) {
    uint32_t buffer = 0;
    glGenRenderbuffers(1, &buffer);
    glBindRenderbuffer(GL_RENDERBUFFER, buffer);
    glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, size.x, size.y);
    glFramebufferRenderbuffer(GL_FRAMEBUFFER, place, GL_RENDERBUFFER, buffer);
    return buffer;
}

// Smooth edges are the dearest part of a picture.
int SamplesNow() { return Device::QualityLevel() > 0 ? 4 : 0; }
}  // namespace

PicturePass::Frame::Frame(IntPair size, int samples) : size(size), samples(samples) {
    glGenFramebuffers(1, &drawn);
    glBindFramebuffer(GL_FRAMEBUFFER, drawn);
    color = MakeSamples(size, samples, GL_RGBA8, GL_COLOR_ATTACHMENT0);
    depth = MakeSamples(size, samples, GL_DEPTH_COMPONENT24, GL_DEPTH_ATTACHMENT);

    glGenFramebuffers(1, &resolved);
    glBindFramebuffer(GL_FRAMEBUFFER, resolved);
    resolvedColor = MakeTexture(size, GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, resolvedColor, 0);
    resolvedDepth = MakeTexture(size, GL_DEPTH_COMPONENT24, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, resolvedDepth, 0);

    glGenFramebuffers(2, small);
    for (int i = 0; i < 2; ++i) {
        glBindFramebuffer(GL_FRAMEBUFFER, small[i]);
        smallColor[i] = MakeTexture(smallSize(), GL_RGBA8, GL_RGBA, GL_UNSIGNED_BYTE);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, smallColor[i], 0);
    }
}

PicturePass::Frame::~Frame() {
    for (uint32_t buffer : {color, depth}) glDeleteRenderbuffers(1, &buffer);
    for (uint32_t texture : {resolvedColor, resolvedDepth}) glDeleteTextures(1, &texture);
    for (uint32_t frame : {drawn, resolved}) glDeleteFramebuffers(1, &frame);
    glDeleteTextures(2, smallColor);
    glDeleteFramebuffers(2, small);
}

PicturePass::PicturePass(TextureUnits& textures)
    : textures(textures),
      shrink("of small pictures", cornerStage, shrinkStage),
      blur("of blur", cornerStage, blurStage),
      copy("of finished pictures", cornerStage, gradedStage + copyStage),
      glow("of what shines", glowPartsStage, glowStage),
      soften("of what is out of focus", cornerStage, "#version 330 core\n" + lensText + softenStage),
      focus("of depth of field", cornerStage, gradedStage + lensText + focusStage) {
    glGenVertexArrays(1, &nothing);
    for (Program* program : {&shrink, &soften, &blur}) {
        program->Use();
        glUniform1f(program->Place("turn"), 1);
    }
    for (Program* program : {&soften, &focus}) {
        program->Use();
        glUniform1i(program->Place("depth"), 1);
    }
}

PicturePass::~PicturePass() { glDeleteVertexArrays(1, &nothing); }

void PicturePass::Begin(IntPair area, float sharpness, Color back) {
    const IntPair size = glm::max(IntPair(glm::round(Vec2(area) * sharpness)), IntPair(1));
    auto known = std::find_if(frames.begin(), frames.end(),
                              [&](const Frame& frame) { return frame.size == size && frame.samples == SamplesNow(); });
    if (known != frames.end()) {
        frames.splice(frames.begin(), frames, known);
    } else {
        frames.emplace_front(size, SamplesNow());
        if (frames.size() > keptSizes) frames.pop_back();
        textures.Forget();
    }
    frames.front().shown = area;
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

// Leaves a small blurred picture for the next program, of what `first` takes from the large one.
void PicturePass::Blur(const Frame& frame, const Program& first) {
    IntPair size = frame.smallSize();
    glViewport(0, 0, size.x, size.y);
    glDisable(GL_BLEND);
    textures.Bind(0, frame.resolvedColor);
    first.Use();
    Fill(frame.small[0]);
    blur.Use();
    for (int way : {0, 1}) {
        textures.Bind(0, frame.smallColor[way]);
        glUniform2f(blur.Place("step"), way ? 0 : 1.0f / float(size.x), way ? 1.0f / float(size.y) : 0);
        Fill(frame.small[1 - way]);
    }
    textures.Bind(0, frame.smallColor[0]);
    glEnable(GL_BLEND);
}

void PicturePass::SetFocus(const Program& program, const Frame& frame, const View& view) {
    const View::DepthOfField& lens = view.depthOfField;
    textures.Bind(1, frame.resolvedDepth);
    program.Use();
    // How wide a far point is on the film, in millimetres; the blurred picture stands for 0.25.
    float film =
        lens.focalLength * lens.focalLength / (lens.aperture * std::max(lens.distance * 1000 - lens.focalLength, 1.0f));
    glUniform4f(program.Place("focus"), lens.distance, film / 0.25f, view.near, view.far);
}

void PicturePass::Lay(const Program& program, IntPair size, const Goal& goal, View::ColorGrading grading) {
    glUniform2f(program.Place("grading"), grading.saturation, grading.contrast);
    glUniform1f(program.Place("turn"), goal.isFlipped ? -1 : 1);
    glViewport(goal.corner.x, goal.corner.y, size.x, size.y);
    Fill(goal.frame);
}

void PicturePass::Shine(const Frame& frame, float strength, const Goal& goal) {
    Blur(frame, shrink);
    glow.Use();
    glUniform1f(glow.Place("strength"), strength);
    glUniform1f(glow.Place("turn"), goal.isFlipped ? -1 : 1);
    glBlendFunc(GL_ONE, GL_ONE);
    glViewport(goal.corner.x, goal.corner.y, frame.shown.x, frame.shown.y);
    glBindFramebuffer(GL_FRAMEBUFFER, goal.frame);
    glBindVertexArray(nothing);
    glDrawArrays(GL_TRIANGLES, 0, glowCorners);
}

void PicturePass::Finish(const View& view, const Goal& goal) {
    const Frame& frame = frames.front();
    bool hasGround = view.hasGround(), focuses = view.depthOfField.focalLength > 0, shines = view.bloom.intensity > 0;
    auto send = [&](uint32_t to, IntPair from, IntPair size, uint32_t what) {
        IntPair end = from + size;
        glBindFramebuffer(GL_READ_FRAMEBUFFER, frame.drawn);
        glBindFramebuffer(GL_DRAW_FRAMEBUFFER, to);
        glBlitFramebuffer(0, 0, frame.size.x, frame.size.y, from.x, from.y, end.x, end.y, what,
                          size == frame.size ? GL_NEAREST : GL_LINEAR);
        glBindFramebuffer(GL_FRAMEBUFFER, to);
    };
    bool isPlain = !focuses && view.colorGrading == View::ColorGrading();
    bool isCopied =
        frame.size == frame.shown || frame.samples == 0;  // the card stretches nothing on its way out of samples
    if (hasGround && !goal.isFlipped && isPlain && isCopied) {
        send(goal.frame, goal.corner, frame.shown, GL_COLOR_BUFFER_BIT);
        if (!shines) return;
        send(frame.resolved, IntPair(0), frame.size, GL_COLOR_BUFFER_BIT);
        return Shine(frame, view.bloom.intensity, goal);
    }

    send(frame.resolved, IntPair(0), frame.size, GL_COLOR_BUFFER_BIT | (focuses ? GL_DEPTH_BUFFER_BIT : 0));
    hasGround ? glDisable(GL_BLEND) : glEnable(GL_BLEND);
    textures.Bind(0, frame.resolvedColor);
    copy.Use();
    glUniform2f(copy.Place("strength"), 1, hasGround ? 1 : 0);
    Lay(copy, frame.shown, goal, view.colorGrading);
    if (focuses) {
        SetFocus(soften, frame, view);
        Blur(frame, soften);
        SetFocus(focus, frame, view);
        Lay(focus, frame.shown, goal, view.colorGrading);
    }
    if (shines) Shine(frame, view.bloom.intensity, goal);
}
