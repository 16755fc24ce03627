#include "presentation/park/Ballpark.h"

#include "engine/core/EngineTypes.h"
#include "engine/core/Geometry.h"
#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/RenderTextureBuilder.h"
#include "presentation/graphics/environment/EnvSetting.h"
#include "presentation/park/GuestMesh.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Mesh.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/object/Template.h"
#include "runtime/world/Camera.h"
#include "runtime/world/MeshRenderer.h"
#include "runtime/world/World.h"

COMPONENT(Ballpark)

namespace {
Shared<Material> ParkMaterial(std::string_view shader) { return Material::Create(Format("Tavo Shader/{0}", shader)); }

// Most of the park's pictures are seen from far away.
Shared<Texture> FromAfar(Shared<Texture> texture) {
    if (texture) texture->mipmaps = true;
    return texture;
}

Shared<Texture> ParkPicture(const std::string& name) {
    return FromAfar(Assets::Load<Texture>("Texture/Stadium/" + name));
}
}  // namespace

bool Ballpark::isWet() { return Graphics::weather() == +Weather::Rain; }

Ref<Ballpark> Ballpark::Open(int stadiumTID, int homeTeamTID) {
    SceneObject& object = Stage::Clone(Template::Load("widgets/HomePark")->root());
    object.name = "Ballpark";
    auto park = object.Get<Ballpark>();
    park->Build(stadiumTID, homeTeamTID);
    return park;
}

// The setters of the light hold on to these materials, whatever is built with them.
void Ballpark::OnCreated() {
    ground->SetSharedMaterials({ParkMaterial("Field"), ParkMaterial("Field")});
    Shared<Texture> grain = ParkMeshes::Grain();
    for (auto& material : ground->Materials()) material->SetTexture("_Grain", grain);
    wall->SetSharedMaterials({ParkMaterial("Wall")});
    net->SetSharedMaterials({ParkMaterial("Net")});
    stands->SetSharedMaterials({ParkMaterial("Stand")});
    outside->SetSharedMaterials({ParkMaterial("Stand")});
    fans->SetSharedMaterials({ParkMaterial("Fan"), ParkMaterial("Guest")});
    screen->SetSharedMaterials({ParkMaterial("Screen")});
    bulbs->SetSharedMaterials({ParkMaterial("Lamp")});
    halos->SetSharedMaterials({ParkMaterial("Glow")});
}

void Ballpark::OnStarted() {
    if (!plan_) Build(stadiumTID);
    Graphics::Search();
    Graphics::Change(time, 0, true);
}

void Ballpark::OnRemoved() { World::lightmaps.clear(); }

void Ballpark::Build(int newStadiumTID, int homeTeamTID) {
    const ParkPlan& plan = plan_.emplace(stadiumTID = newStadiumTID, homeTeamTID);
    BuildField();
    BuildSigns();
    BuildDressing();
    stands->meshes = ParkMeshes::InSlices(*ParkMeshes::Stands(plan));
    outside->meshes = ParkMeshes::InSlices(*ParkMeshes::Outside(plan));
    const Shared<Mesh> guest = GuestMesh::Make();
    spectators = ParkMeshes::Spectators(plan, fans->Materials()[0], guest, fans->Materials()[1]);
    catchers = {MakeShared<Crowd>(guest, fans->Materials()[1])};
    EndHomeRun();
    guests().SetColor("_MainCol", plan.home);
    guests().SetColor("_SubCol1", Mix(plan.seats, plan.home, 0.35f));
    screen->meshes = {ParkMeshes::BigScreen(plan)};
    screen->Materials()[0]->SetTexture("_MainTex", ParkPicture(Format("Screen/{0}", plan.club)));

    ParkMeshes::Towers built = ParkMeshes::LightTowers(plan);
    towers->meshes = ParkMeshes::InSlices(*built.poles);
    bulbs->meshes = ParkMeshes::InSlices(*built.bulbs);
    halos->meshes = {built.halos};
    World::lightmaps = {{ParkMeshes::Lamplight(plan, World::bakedArea), {}}};
    ground->lightmap = 0;
}

void Ballpark::BuildField() {
    ground->meshes = {ParkMeshes::Ground(plan()), ParkMeshes::Mound()};
    for (auto& material : ground->Materials()) {
        material->SetColor("_Grass", plan().grass);
        material->SetColor("_Clay", plan().clay);
        material->SetVector("_Mowing", ParkMeshes::Stripes(plan().mowing));
    }
    marks->meshes = {ParkMeshes::Marks(plan())};
    wall->meshes = {ParkMeshes::Wall(plan())};
    net->meshes = {ParkMeshes::Net(plan())};
}

void Ballpark::BuildSigns() {
    std::vector<Shared<Material>> lettering;
    signs->meshes.clear();
    for (auto& [text, mesh] : ParkMeshes::Signs(plan())) {
        signs->meshes.push_back(mesh);
        lettering.emplace_back(ParkMaterial("Sign"))
            ->SetTexture("_MainTex", FromAfar(RenderTextureBuilder().Build(text)));
    }
    signs->SetSharedMaterials(std::move(lettering));
}

// Until a match says who plays, the club is at home to nobody in particular.
void Ballpark::BuildDressing() {
    while (dressing->childCount()) DestroyObject(&dressing->child(0));
    const std::string leagueFlag = "Flag/FLG99001";
    float homeSide = plan().isHomeAtFirst ? 1 : -1;
    int club = plan().club;
    Dress("flag_away_01", ParkMeshes::Flag(plan(), -1), "Flag", leagueFlag);
    Dress("flag_home_01", ParkMeshes::Flag(plan(), 1), "Flag", club ? Format("Flag/{0}", club) : leagueFlag);
    Dress("flag_korea_01", ParkMeshes::Flag(plan(), 0), "Flag", leagueFlag);
    BuildDugout("dugout_away", -homeSide, "Dugout/0");
    BuildDugout("dugout_home", homeSide, Format("Dugout/{0}", 10 * club + 1));
}

void Ballpark::BuildDugout(std::string_view name, float side, const std::string& picture) {
    SceneObject& dugout = Dress(name, ParkMeshes::DugoutWall(plan(), side), "Dugout", picture);
    for (const ParkMeshes::Post& post : ParkMeshes::DugoutPosts(plan(), side)) {
        SceneObject& place = Stage::Create(std::string(post.isAtRail ? atRail : onBench), &dugout);
        place.SetPosition(post.place);
        place.SetRotation(Engine::Yaw(post.heading));
    }
}

SceneObject& Ballpark::Dress(std::string_view name, Shared<Mesh> mesh, std::string_view shader,
                             const std::string& picture) {
    auto renderer = Stage::Create(Format("{0}_{1}", plan().key, name), dressing.get()).Add<MeshRenderer>();
    renderer->castsShadow = renderer->receivesShadows = false;
    renderer->meshes = {std::move(mesh)};
    renderer->SetSharedMaterials({ParkMaterial(shader)});
    renderer->Materials()[0]->SetTexture("_MainTex", ParkPicture(picture));
    return renderer->object();
}

void Ballpark::AddTo(RenderScene& scene) {
    // The far stands stand back from those who play before them; from high above, all the park is clear, and so is what
    // a long lens brings near: where a home run comes down, the stands are what it is about. Rain brings a haze of its own.
    constexpr float clear = 60, fromAbove = 2.5f, longLens = 25, density = 0.0024f;
    constexpr int plain = 2;
    const auto camera = Camera::Main();
    const Camera::Pose pose = camera ? camera->shownPose.value_or(camera->pose()) : Camera::Pose();
    const float brought = clear * std::max(1.0f, longLens / std::max(pose.fieldOfView, 1.0f));
    if (scene.fog.density == 0 && Graphics::quality() < plain)
        scene.fog = {scene.fog.color, density, std::max(brought, pose.at.y * fromAbove)};
    for (const ParkMeshes::Block& block : spectators)
        if ((awaitsHomeRun() || !block.isInGaps) && World::Sees(block.center, block.radius, Crowd::layers))
            scene.crowds.push_back(block.crowd.get());
    if (awaitsHomeRun()) scene.crowds.push_back(catchers.crowd.get());
}

void Ballpark::LightMatch(Weather weather, float fromTime, float toTime) {
    constexpr int halfInnings = 24, lastRegular = 17;
    constexpr float secondsToChange = 20;
    Graphics::SetWeather(+weather);
    Graphics::Search();
    auto& steps = Graphics::setting()->timeSteps;
    steps.resize(halfInnings);
    for (int i = 0; i < halfInnings; ++i) {
        steps[size_t(i)].keyTime = glm::mix(fromTime, toTime, std::min(float(i) / lastRegular, 1.0f));
        steps[size_t(i)].changeTime = secondsToChange;
    }
    Graphics::Change(time = 0, 0, true);
}

Material& Ballpark::guests() const { return *fans->Materials()[1]; }

void Ballpark::Cheer(float share) { cheer = share > 0 ? std::max(cheer, share) : 0; }

void Ballpark::AwaitHomeRun(Vec3 landing) {
    constexpr float around = 14;  // metres: those in the picture once it is close
    catchers.center = landing;
    catchers.radius = around;
    catchers.crowd->Clear();
    for (const ParkMeshes::Block& block : spectators) {
        if (glm::distance(block.center, landing) > block.radius + around) continue;
        for (const Crowd::Copy& copy : block.crowd->copies())
            if (glm::distance(copy.place(), landing) < around) catchers.crowd->Add(copy);
    }
    fans->Materials()[0]->SetVector("_Catchers", {landing, around});
}

void Ballpark::EndHomeRun() {
    catchers.radius = 0;
    fans->Materials()[0]->SetVector("_Catchers", Vec4(0));
}

void Ballpark::Watch(Vec3 ball, bool isTense) {
    constexpr float behindCatcher = 5, rolls = 0.8f, overThem = 7, slow = 12;
    const Vec2 way(ball.x, ball.z);
    const float far = glm::length(way), speed = glm::distance(watched, ball) / std::max(Clock::Delta(), 0.001f);
    if (-ball.z > std::max(behindCatcher, far / 2) && ball.y > rolls && ball.y < overThem && speed > slow)
        danger = {way / far, 1};
    watched = ball;
    isFlying = speed > slow / 4;
    tense = isTense;
}

void Ballpark::OnFrame() {
    constexpr float lasts = 5, getsUp = 0.25f;  // seconds until two of three sit, or stand
    constexpr float leansForward = 0.8f, givesUp = 0.25f;
    reaching = glm::mix(isFlying ? 1.0f : 0.0f, reaching, std::exp(-Clock::Delta() / givesUp));
    for (auto& material : fans->Materials()) {
        material->SetFloat("_Cheer", risen);
        material->SetVector("_Ball", {watched, reaching});
    }
    leaning = glm::mix(tense ? 1.0f : 0.0f, leaning, std::exp(-Clock::Delta() / leansForward));
    guests().SetFloat("_Tense", leaning);
    constexpr float staysDown = 0.7f, ducks = 0.08f;
    danger.z *= std::exp(-Clock::Delta() / staysDown);
    ducked = glm::mix(danger.z, ducked, std::exp(-Clock::Delta() / ducks));
    guests().SetVector("_Danger", {danger.x, danger.y, ducked, 0});
    risen = glm::mix(cheer, risen, std::exp(-Clock::Delta() / getsUp));
    cheer *= std::exp(-Clock::Delta() / lasts);
    if (cheer < 0.02f) cheer = 0;
}

void Ballpark::ShowTime(int step) { Graphics::Change(step, -1, false); }

void Ballpark::ShowWeather(int weather) {
    Graphics::SetWeather(weather);
    Graphics::Change(Graphics::setting()->stepIndex(), -1, true);
}

void Ballpark::ShowQuality(int quality) {
    Graphics::SetQuality(quality);
    Graphics::Change(Graphics::setting()->stepIndex(), 0, true);
}
