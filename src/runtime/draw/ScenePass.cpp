#include "runtime/draw/ScenePass.h"

#include <epoxy/gl.h>

#include "runtime/device/Device.h"
#include "runtime/draw/SceneFrame.h"
#include "runtime/draw/TextureUnits.h"

namespace {
// Colours as they are in the plain light of sun and sky; flat planes that turn from shade to light and to a bright
// edge.
const char* surfaceStage = R"(
uniform sampler2DShadow shadows;
uniform sampler2D mirror;
uniform sampler2D bakedLight;
uniform sampler2D bakedWay;
in vec3 place;
in vec3 facing;
in vec2 at;
in vec4 tint;
out vec4 result;

#ifdef SHADOWS
float Sunshine(vec3 normal) {
    vec3 dot = (toShadow * vec4(place + normal * 0.06, 1)).xyz * 0.5 + 0.5;
    vec2 inside = min(dot.xy, 1 - dot.xy) * 20;
    float known = clamp(min(inside.x, inside.y), 0, 1);
    float free = texture(shadows, dot);
#ifdef SOFT_SHADOWS
    vec2 step = vec2(1) / textureSize(shadows, 0);
    free = (free * 2 + texture(shadows, dot + vec3(step.x, step.y, 0)) + texture(shadows, dot + vec3(-step.x, step.y, 0)) +
            texture(shadows, dot + vec3(step.x, -step.y, 0)) + texture(shadows, dot - vec3(step.x, step.y, 0))) / 6;
#endif
    return mix(1, free, known * toSun.w);
}
#endif

#ifdef LAMPS
vec3 LampLight(int i, vec3 normal) {
    vec3 way = lampAt[i].xyz - place;
    float far = length(way);
    way /= far;
    float fades = clamp(1 - far / lampAt[i].w, 0, 1);
    float cone = lampWay[i].w <= -1 ? 1 : smoothstep(lampWay[i].w, mix(lampWay[i].w, 1, 0.3), dot(-way, lampWay[i].xyz));
    return lampLight[i].rgb * fades * fades * cone * clamp(dot(normal, way) * 2, 0, 1);
}
#endif

#ifdef BAKED_LIGHT
vec3 BakedLight(vec3 normal) {
    vec2 spot = (place.xz - baked.xy) * baked.zw;
    vec3 light = texture(bakedLight, spot).rgb * _LTBlend;
#ifdef BAKED_WAY
    light *= clamp(dot(normal, texture(bakedWay, spot).xyz * 2 - 1) * 2, 0, 1);
#endif
    return light;
}
#endif

#ifdef ROUNDED
// Bodies must read from every side: their shade is lightest where it faces the eye, and an edge sets them off.
vec3 Rounded(vec3 color, vec3 normal, float gloss) {
    vec3 toEye = normalize(eye.xyz - place);
    float turned = dot(normal, toSun.xyz), front = max(dot(normal, toEye), 0), sunlit = 1;
#ifdef SHADOWS
    sunlit = Sunshine(normal);
#endif
    vec3 around = mix(below.rgb * vec3(1.08, 1, 0.86), ambient.rgb, normal.y * 0.5 + 0.5) * (0.8 + 0.42 * front);
    vec3 light = around + sunLight.rgb * (0.62 * smoothstep(0.0, 0.3, turned) + 0.46 * max(turned, 0)) * sunlit;
    light += sunLight.rgb * vec3(0.36, 0.28, 0.2) * front;
    light += sunLight.rgb * 0.4 * front * (1 - smoothstep(0.0, 0.3, turned));  // who has the sun in his back has a face, too
    light += sunLight.w * (sunLight.rgb + 0.5 * ambient.rgb) * vec3(0.3, 0.22, 0.15) * front * front;
#ifdef LAMPS
    for (int i = 0; i < int(ambient.w); ++i) light += LampLight(i, normal);
#endif
    float rim = (1 - smoothstep(0.1, 0.45, front)) * smoothstep(-0.3, 0.6, normal.y);
#if DETAIL >= 200
    // A second light stands across from the sun: the sky there by day, a row of lamps by night.
    float across = max(dot(normal, normalize(vec3(-toSun.x, 0.5, -toSun.z))), 0);
    light += (0.35 * sunLight.rgb + 0.12 * ambient.rgb) * across * across * (1 - 0.75 * front);
#endif
    float halfway = max(dot(normal, normalize(toEye + toSun.xyz)), 0);
    float shine = gloss * (gloss * smoothstep(0.972, 0.99, halfway) + 0.3 * pow(halfway, 14)) * sunlit;
    vec3 lit = color * light + (0.3 * color + 0.05) * rim * ambient.rgb + shine * sunLight.rgb;
    return min(min(lit, 0.4 * lit + 0.51), 1);  // white has folds and shade in the sun, too
}
#endif

vec3 Light(vec3 normal) {
    float turned = dot(normal, toSun.xyz);
    float planes = smoothstep(-0.02, 0.08, turned) + 0.35 * smoothstep(0.8, 0.86, turned);
#ifdef SHADOWS
    planes *= Sunshine(normal);
#endif
    vec3 light = mix(below.rgb, ambient.rgb, normal.y * 0.5 + 0.5) + sunLight.rgb * planes;
#ifdef BAKED_LIGHT
    light += BakedLight(normal);
#endif
#ifdef LAMPS
    for (int i = 0; i < int(ambient.w); ++i) light += LampLight(i, normal);
#endif
    return light;
}

void main() {
    Surface surface;
    surface.color = tint;
    surface.uv = at;
    surface.place = place;
    surface.normal = normalize(gl_FrontFacing ? facing : -facing);
    surface.glow = vec3(0);
    surface.shine = 0;
    Paint(surface);
#if defined(ROUNDED)
    surface.color.rgb = Rounded(surface.color.rgb, surface.normal, surface.shine);
#elif !defined(UNLIT)
    surface.color.rgb *= Light(surface.normal);
#endif
    surface.color.rgb += surface.glow;
#if DETAIL >= 200 && !defined(UNLIT)
    // As a film sees it: a little deeper in the shade, a little clearer in the light.
    vec3 seen = min(surface.color.rgb, surface.color.a);
    surface.color.rgb += 0.3 * seen * (seen * (3 - 2 * seen) - 1) * step(0.999, surface.color.a);
#endif
#ifdef MIRROR
    vec3 sight = normalize(place - eye.xyz);
    float grazing = 1 - abs(dot(sight, surface.normal));
    vec3 sky = texture(mirror, InSky(reflect(sight, surface.normal), 0)).rgb;
    surface.color.rgb = mix(surface.color.rgb, sky, surface.shine * below.w * grazing * grazing);
#endif
#if defined(FOG) && !defined(UNLIT)  // lamps, screens and the ball shine through
    float hazy = max(distance(place, eye.xyz) - eye.w, 0);
    surface.color.rgb = mix(fog.rgb * surface.color.a, surface.color.rgb, exp(-fog.w * hazy));
#endif
    result = surface.color;
#ifdef GLOW  // how much brighter than white it is: the lens finds it there
    result.a /= max(1, max(result.r, max(result.g, result.b)));
#endif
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
    surface.shine = 0;
    Paint(surface);
    result = vec4(surface.color.rgb + surface.glow, 1);
})";

const std::string frameText(SceneFrame::text);
}  // namespace

ScenePass::ScenePass(TextureUnits& textures)
    : textures(textures),
      drawer(textures),
      shadows("of shadows", "", "void main() {}", {}),
      surfaces("of meshes", "", frameText + surfaceStage, {"shadows", "mirror", "bakedLight", "bakedWay"}),
      sky("of the sky", frameText + skyVertexStage, skyStage, {}),
      picture(textures) {
    glGenVertexArrays(1, &nothing);
    glGenBuffers(1, &shared);
    glGenFramebuffers(1, &shadowFrame);
    glGenTextures(1, &shadowPicture);
    SizeShadows();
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

void ScenePass::SizeShadows() {
    shadowSize = SceneFrame::ShadowSize();
    textures.Bind(0, shadowPicture);
    glActiveTexture(GL_TEXTURE0);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_DEPTH_COMPONENT24, shadowSize, shadowSize, 0, GL_DEPTH_COMPONENT, GL_UNSIGNED_INT,
                 nullptr);
}

bool ScenePass::DrawShadows(const RenderScene& scene, SceneFrame frame) {
    if (!drawer.GatherShadows(scene, frame.toShadow, frame.toScreen)) return false;
    if (shadowSize != SceneFrame::ShadowSize()) SizeShadows();
    frame.toScreen = frame.toShadow;
    Share(frame);
    glBindFramebuffer(GL_FRAMEBUFFER, shadowFrame);
    glViewport(0, 0, shadowSize, shadowSize);
    glClear(GL_DEPTH_BUFFER_BIT);
    glEnable(GL_DEPTH_CLAMP);  // what stands before the box casts its shadow into it
    glEnable(GL_POLYGON_OFFSET_FILL);
    glPolygonOffset(1.5f, 2);
    drawer.Draw(shadows, false);
    glDisable(GL_POLYGON_OFFSET_FILL);
    glDisable(GL_DEPTH_CLAMP);
    return true;
}

void ScenePass::DrawSky(const Material* material) {
    glDisable(GL_CULL_FACE);
    sky.Use(material, textures);
    glBindVertexArray(nothing);
    glDrawArrays(GL_TRIANGLES, 0, 3);
}

namespace {
uint32_t ExtrasOf(const RenderScene& scene, const View& view, bool hasShadows) {
    auto when = [](bool isNeeded, Pipeline::Extra extra) { return isNeeded ? uint32_t(extra) : 0; };
    return when(hasShadows, Pipeline::Shadows) |
           when(hasShadows && Device::QualityLevel() == 2, Pipeline::SoftShadows) |
           when(!scene.lamps.empty(), Pipeline::Lamps) | when(scene.fog.density > 0, Pipeline::Fog) |
           when(view.bloom.intensity > 0, Pipeline::Glow) |
           when(scene.mirror.sky && scene.mirror.intensity > 0, Pipeline::Mirror);
}
}  // namespace

void ScenePass::Draw(const RenderScene& scene, View view, uint32_t target, IntPair size, bool flipped,
                     float sharpness) {
    IntPair corner(glm::round(view.area.min * Vec2(size)));
    IntPair area = glm::max(IntPair(glm::round(view.area.max * Vec2(size))) - corner, IntPair(1));
    view.showsSky = view.showsSky && scene.sky;
    // Lenses need a whole picture.
    if (!view.hasGround()) {
        view.bloom = {};
        view.depthOfField = {};
        view.colorGrading = {};
    }
    // Without a graphics card, the shadows of all who stand on the field take half of a frame.
    constexpr float nearShadows = 22;
    if (Device::QualityLevel() == 0) view.shadowDistance = std::min(view.shadowDistance, nearShadows);
    SceneFrame frame(scene, view, float(area.x) / float(area.y));
    glDisable(GL_SCISSOR_TEST);
    glDisable(GL_BLEND);
    glEnable(GL_DEPTH_TEST);
    glDepthFunc(GL_LEQUAL);
    glFrontFace(GL_CW);
    const bool hasShadows = scene.sun.shadow > 0 && view.shadowDistance > 0 && DrawShadows(scene, frame);

    uint32_t extras = ExtrasOf(scene, view, hasShadows);
    Share(frame);
    drawer.Gather(scene, frame.toScreen, view.layers, area.y);
    picture.Begin(area, sharpness, view.background);
    textures.Bind(0, shadowPicture);
    if (extras & Pipeline::Mirror) textures.Set(1, scene.mirror.sky);
    drawer.Draw(surfaces, false, extras);
    if (view.showsSky) DrawSky(scene.sky);
    glDepthMask(false);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    drawer.Draw(surfaces, true, extras);
    glDepthMask(true);
    glDisable(GL_CULL_FACE);
    glDisable(GL_DEPTH_TEST);

    if (flipped) corner.y = size.y - corner.y - area.y;
    picture.Finish(view, {target, corner, flipped});
    glViewport(0, 0, size.x, size.y);
    shown = view;
    shownAt = corner;
}

void ScenePass::ShowAgain() { picture.Finish(shown, {0, shownAt, false}); }
