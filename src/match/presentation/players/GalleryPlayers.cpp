#include "match/presentation/players/GalleryPlayers.h"

#include <sstream>

#include "cards/tables/PlayerTBL.h"
#include "cards/tables/UniformListTBL.h"
#include "foundation/app/AppData.h"
#include "match/presentation/players/ResourceCaching.h"
#include "match/presentation/players/TeamPartsTBL.h"
#include "runtime/asset/Assets.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/body/MotionClip.h"
#include "runtime/body/Rig.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Dropdown.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "runtime/world/Camera.h"
#include "ui/app/AppMaster.h"

COMPONENT(GalleryPlayers)

namespace {
constexpr size_t framesOfStrip = 8;
constexpr float stripSpacing = 1.75f, pauseAfterClip = 0.6f;

Engine::E_PLAYER_POSITION RoleFor(std::string_view family) {
    using namespace Engine;
    constexpr std::pair<std::string_view, E_PLAYER_POSITION> roles[] = {
        {"pitcher", ePP_P},        {"catcher", ePP_C},       {"batter", ePP_BATTER},
        {"runner", ePP_RUNNER_1B}, {"umpire", ePP_JUDGE_1B}, {"gait", ePP_RUNNER_1B}};
    for (auto [name, role] : roles)
        if (name == family) return role;
    return ePP_SS;
}
}  // namespace

void GalleryPlayers::OnStarted() {
    AppMaster::Initialize();
    AppData::Initialize();
    std::vector<std::string> names;
    for (const UniformListData& uniform : UniformListTBL::GetDatas()) {
        if (!uniform.itemTID) continue;  // the all-stars have no cards of their own
        const std::string& kit = TeamPartsTBL::GetData(uniform.homeTID)->name;
        clubs.push_back(uniform.TID);
        names.push_back(kit.substr(0, kit.rfind(' ')));
    }
    dropdown_Club->SetOptions(names);
    ListMotions();
    OnClub();
    OnFamily();
}

void GalleryPlayers::ListMotions() {
    std::istringstream lines{std::string(Assets::Read("Player/Motion/families.txt").value_or(""))};
    for (Motion motion; lines >> motion.family >> motion.name;) {
        if (families.empty() || families.back() != motion.family) families.push_back(motion.family);
        motions.push_back(motion);
    }
    dropdown_Family->SetOptions(families);
}

void GalleryPlayers::OnClub() {
    std::vector<std::string> names;
    cards.clear();
    for (const PlayerData& card : PlayerTBL::GetDatas()) {
        if (card.teamGroupTID != clubs.at(size_t(dropdown_Club->Value()))) continue;
        cards.push_back(card.cardTID);
        names.push_back(Format("{0} {1}", card.name, card.year));
    }
    dropdown_Player->SetOptions(names);
    Dress();
}

void GalleryPlayers::OnPlayer() { Dress(); }

void GalleryPlayers::OnFamily() {
    const std::string& family = families.at(size_t(dropdown_Family->Value()));
    std::vector<std::string> names;
    for (const Motion& motion : motions)
        if (motion.family == family) names.push_back(motion.name);
    dropdown_Motion->SetOptions(names);
    OnMotion();
}

void GalleryPlayers::OnMotion() {
    auto first = std::ranges::find(motions, families.at(size_t(dropdown_Family->Value())), &Motion::family);
    playing = size_t(first - motions.begin() + dropdown_Motion->Value());
    clip = ResourceCaching::FindMotion(motions.at(playing).name);
    time = 0;
    text_Facts->SetText(Format("{0}  ·  {1:0.00} s", motions[playing].name, clip->length));
    Dress();
}

void GalleryPlayers::Play(const Motion& motion) {
    auto first = std::ranges::find(motions, motion.family, &Motion::family);
    dropdown_Family->SetValue(int(std::ranges::find(families, motion.family) - families.begin()));
    dropdown_Motion->SetValue(int(&motion - &*first));
}

void GalleryPlayers::OnNextMotion(int by) {
    Play(motions.at((playing + motions.size() + size_t(by)) % motions.size()));
}

void GalleryPlayers::OnFind() {
    auto found = std::ranges::find(motions, input_Find->GetText(), &Motion::name);
    if (found == motions.end()) return input_Find->SetError("There is no such motion.");
    Play(*found);
    input_Find->SetText("");
}

void GalleryPlayers::OnTurn(int degrees) { yaw += float(degrees); }

void GalleryPlayers::OnView() { Dress(); }

void GalleryPlayers::Dress() {
    for (const PlayerModel& model : models) DestroyObject(model.rig);
    models.assign(toggle_Strip->isOn() ? framesOfStrip : 1, {});
    auto card = PlayerTBL::GetData(cards.at(size_t(dropdown_Player->Value())));
    auto uniform = UniformListTBL::GetData(card->teamGroupTID);
    auto role = RoleFor(motions.at(playing).family);
    for (PlayerModel& model : models) {
        if (role == Engine::ePP_JUDGE_1B)
            model.SettingUmpire(go_Stage.get(), Engine::E_PLAYER_POSITION(+Engine::ePP_JUDGE_H + card->playerTID % 4));
        else
            model.Setting(go_Stage.get(), card->playerTID, card->cardTID,
                          toggle_Away->isOn() ? uniform->awayTID : uniform->homeTID, toggle_Left->isOn(), role);
    }
    PlaceCamera();
}

void GalleryPlayers::PlaceCamera() {
    struct Shot {
        Vec3 from, to;
        float fieldOfView;
    };
    constexpr Shot whole{{0, 1.5f, -7}, {0, 0.85f, 0}, 26}, close{{0, 1.7f, -4}, {0, 1.55f, 0}, 12};
    constexpr Shot strip{{0, 3, -22}, {0, 1, 0}, 21};
    const Shot& shot = toggle_Strip->isOn() ? strip : toggle_Close->isOn() ? close : whole;
    camera->fieldOfView = shot.fieldOfView;
    camera->object().SetPosition(go_Stage->Position() + shot.from);
    camera->object().LookAt(go_Stage->Position() + shot.to);
}

void GalleryPlayers::OnFrame() {
    if (!clip) return;
    time += Clock::Delta() * (toggle_Slow->isOn() ? 0.2f : 1);
    if (!clip->loops && time > clip->length + pauseAfterClip) time = 0;
    Pose pose;
    for (size_t i = 0; i < models.size(); ++i) {
        Rig& rig = *models[i].rig;
        float last = float(models.size() - 1);
        clip->Sample(last > 0 ? clip->length * float(i) / (last + clip->loops) : time, pose);
        if (toggle_Left->isOn()) pose.Mirror(rig.skeleton());
        rig.Apply(pose);
        rig.object().SetPosition({(float(i) - last / 2) * stripSpacing, 0, 0});
        rig.object().SetRotation(Quat(Vec3(0, glm::radians(yaw), 0)));
    }
}
