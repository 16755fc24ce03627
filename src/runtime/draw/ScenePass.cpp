#include "runtime/draw/ScenePass.h"

#include <epoxy/gl.h>

#include "runtime/draw/SceneFrame.h"
#include "runtime/draw/TextureUnits.h"

namespace {
// Colours as they are in the plain light of sun and sky; flat planes that turn from shade to light and to a bright
// edge.
const char* surfaceStage = R"(
uniform sampler2DShadow shadows;
in vec3 place;
in vec3 facing;
in vec2 at;
in vec4 tint;
flat in float shaded;
out vec4 result;

float Sunshine(vec3 normal) {
    vec4 seen = toShadow * vec4(place + normal * 0.06, 1);
    vec3 dot = seen.xyz * 0.5 + 0.5;
    vec2 inside = min(dot.xy, 1 - dot.xy) * 20;
    float known = clamp(min(inside.x, inside.y), 0, 1);
    if (known <= 0) return 1.0;
    vec2 step = vec2(1) / textureSize(shadows, 0);
    float free = texture(shadows, dot + vec3(step.x, step.y, 0)) + texture(shadows, dot + vec3(-step.x, step.y, 0)) +
                 texture(shadows, dot + vec3(step.x, -step.y, 0)) + texture(shadows, dot + vec3(-step.x, -step.y, 0));
    return mix(1, free / 4, known * toSun.w * shaded);
}

vec3 LampLight(int i, vec3 normal) {
    vec3 way = lampAt[i].xyz - place;
    float far = length(way);
    way /= far;
    float fades = clamp(1 - far / lampAt[i].w, 0, 1);
    float cone = lampWay[i].w <= -1 ? 1 : smoothstep(lampWay[i].w, mix(lampWay[i].w, 1, 0.3), dot(-way, lampWay[i].xyz));
    return lampLight[i].rgb * fades * fades * cone * clamp(dot(normal, way) * 2, 0, 1);
}

vec3 Light(vec3 normal) {
    float turned = dot(normal, toSun.xyz);
    float planes = smoothstep(-0.02, 0.08, turned) + 0.35 * smoothstep(0.8, 0.86, turned);
    vec3 light = ambient.rgb + sunLight.rgb * (planes > 0 ? planes * Sunshine(normal) : 0);
    for (int i = 0; i < int(ambient.w); ++i) light += LampLight(i, normal);
    return light;
}

void main() {
    Surface surface;
    surface.color = tint;
    surface.uv = at;
    surface.place = place;
    surface.normal = normalize(gl_FrontFacing ? facing : -facing);
    surface.glow = vec3(0);
    Paint(surface);
#ifndef UNLIT
    surface.color.rgb *= Light(surface.normal);
#endif
    surface.color.rgb += surface.glow;
    float lost = 1 - exp(-fog.w * distance(place, eye.xyz));
    result = vec4(mix(surface.color.rgb, fog.rgb * surface.color.a, lost), surface.color.a);
})";

const char* skyVertexStage = R"(
out vec3 way;
void main() {
    vec2 corner = vec2(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1);
    gl_Position = vec4(corner, 1, 1);
    vec4 far = fromScreen * gl_Position;
    way = far.xyz / far.w - eye.xyz;
})";

const char* skyStage = R"(
in vec3 way;
out vec4 result;
void main() {
    Surface surface;
    surface.color = vec4(1);
    surface.uv = vec2(0);
    surface.place = normalize(way);
    surface.normal = -surface.place;
    surface.glow = vec3(0);
    Paint(surface);
    result = vec4(surface.color.rgb + surface.glow, 1);
})";

const std::string frameText(SceneFrame::text);
}  // namespace

ScenePass::ScenePass(TextureUnits& textures)
    : textures(textures),
      drawer(textures),
      shadows("of shadows", "", "void main() {}", {}),
      surfaces("of meshes", "", frameText + surfaceStage, {"shadows"}),
      sky("of the sky", frameText + skyVertexStage, skyStage, {}),
      picture(textures) {
    glGenVertexArrays(1, &nothing);
    glGenBuffers(1, &shared);
    glGenFramebuffers(1, &shadowFrame);
    glGenTextures(1, &shadowPicture);
    textures.Bind(0, shadowPicture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, SceneFrame::shadowSize, SceneFrame::shadowSize, 0,
                 GL_DEPTH_COMPONENT, GL_UNSIGNED_INT, nullptr);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
    glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_COMPARE_MODE, GL_COMPARE_REF_TO_TEXTURE);
    glBindFramebuffer(GL_FRAMEBUFFER, shadowFrame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_DEPTH_ATTACHMENT, GL_TEXTURE_2D, shadowPicture, 0);
    glDrawBuffer(GL_NONE);
    glBindFramebuffer(GL_FRAMEBUFFER, 0);
}

ScenePass::~ScenePass() {
    glDeleteVertexArrays(1, &nothing);
    glDeleteBuffers(1, &shared);
    glDeleteFramebuffers(1, &shadowFrame);
    glDeleteTextures(1, &shadowPicture);
}

void ScenePass::Share(const SceneFrame& frame) {
    glBindBufferBase(GL_UNIFORM_BUFFER, 0, shared);
    glBufferData(GL_UNIFORM_BUFFER, sizeof frame, &frame, GL_STREAM_DRAW);
}

void ScenePass::DrawShadows(const RenderScene& scene, SceneFrame frame) {
    frame.toScreen = frame.toShadow;
    Share(frame);
    drawer.Gather(scene, frame.toScreen, ~0u, true);
    glBindFramebuffer(GL_FRAMEBUFFER, shadowFrame);
    glViewport(0, 0, SceneFrame::shadowSize, SceneFrame::shadowSize);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_DEPTH_CLAMP);  // what stands before the box casts its shadow into it
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1.5f, 2);
    drawer.Draw(shadows, false);
    glDisable(GL_POLYGON_OFFSET_FILL);
    glDisable(GL_DEPTH_CLAMP);
}

void ScenePass::DrawSky(const Material* material) {
    glDisable(GL_CULL_FACE);
    sky.Use(material, textures);
    glBindVertexArray(nothing);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

void ScenePass::Draw(const RenderScene& scene, const View& view, uint32_t target, IntPair size, bool flipped) {
    IntPair corner(glm::round(view.area.min * Vec2(size)));
    IntPair area = glm::max(IntPair(glm::round(view.area.max * Vec2(size))) - corner, IntPair(1));
    SceneFrame frame(scene, view, float(area.x) / float(area.y));
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_BLEND);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glFrontFace(GL_CW);
    bool hasSun = scene.sun.shadow > 0 && view.shadowDistance > 0;
    if (hasSun) DrawShadows(scene, frame);

    frame.toSun.w = hasSun ? scene.sun.shadow : 0;
    Share(frame);
    drawer.Gather(scene, frame.toScreen, view.layers, false);
    picture.Begin(area, view.background);
    textures.Bind(0, shadowPicture);
    drawer.Draw(surfaces, false);
    if (view.showsSky && scene.sky) DrawSky(scene.sky);
    glDepthMask(false);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    drawer.Draw(surfaces, true);
    glDepthMask(true);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DEPTH_TEST);

    if (flipped) corner.y = size.y - corner.y - area.y;
    picture.Finish(view, target, corner, flipped);
    glViewport(0, 0, size.x, size.y);
}
