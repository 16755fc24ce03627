#include "match/screens/field/RunnerView.h"

#include "engine/core/InfoContainer.h"
#include "engine/core/Instance.h"
#include "engine/offense/OffenseManager.h"
#include "engine/offense/runner/RunnerAI.h"
#include "engine/offense/runner/RunnerUtility.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/presentation/camera/GameCamera.h"
#include "match/presentation/camera/RunnerShot.h"
#include "runtime/base/Clock.h"
#include "runtime/device/Device.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "texts/MatchBoard.h"
#include "ui/UIUtil.h"

COMPONENT(RunnerView)

namespace {
// In half heights of the picture, from its middle: further out are the buttons, or nothing.
bool IsWellSeen(Vec3 place) {
    constexpr Vec2 clear{1.2f, 0.7f};
    auto camera = Camera::Main();
    if (!camera) return true;  // nobody watches
    const Vec3 pixel = camera->WorldToScreen(place);
    const Vec2 size = Screen::size(), aside = glm::abs(Vec2(pixel) - size / 2.0f) / (size.y / 2);
    return pixel.z > 0 && aside.x < clear.x && aside.y < clear.y;
}

bool IsBallInPlay() {
    return Match::Instance::gameMgr->GetGameState() == Match::GameStateType::Control &&
           !Engine::Instance::INFO_CONTAINER().IsBigHomeRun();
}

bool IsPlateWatched() { return Match::Instance::gameMgr->gameCamera().cameraType == CameraType::Contend_home; }

int NameOfBase(Match::MBaseType base) {
    switch (base) {
        case Match::MBaseType::Base1: return Texts::first;
        case Match::MBaseType::Base2: return Texts::second;
        case Match::MBaseType::Base3: return Texts::third;
        default: return Texts::home;
    }
}
}  // namespace

// Only while the ball is in play, and not twice at the plate. Whether he is safe is seen too, before the next one.
void RunnerView::OnFrame() {
    constexpr float staysFor = 1.2f, atLeast = 0.6f;
    const Engine::OffenseManager& offense = Engine::Instance::OFFENSE_MANAGER();
    const Engine::RunnerAI* leader = IsBallInPlay() && !IsPlateWatched() ? offense.leadRunner() : nullptr;
    const bool hasJustArrived = shown && shown != leader && sinceArrival < atLeast;
    if (leader && !hasJustArrived && (shown == leader || !IsWellSeen(leader->GetPosition()))) Show(leader);
    if (!shown) return;
    const auto runners = offense.all();
    if (IsPlateWatched() || !std::ranges::count(runners, shown) || HasComeBack()) return Show(nullptr);
    sinceArrival = shown->isAlive() && shown->isRunning() ? 0 : sinceArrival + Clock::Delta();
    sinceArrival > staysFor ? Show(nullptr) : Follow(*shown);
}

// The big picture has him again, and not just for an instant: the small one would cover his slide.
bool RunnerView::HasComeBack() {
    constexpr float instant = 0.3f;  // seconds
    sinceSeen = IsWellSeen(shown->GetPosition()) ? sinceSeen + Clock::Delta() : 0;
    return sinceSeen > instant;
}

void RunnerView::Show(const Engine::RunnerAI* runner) {
    if (shown == runner) return;
    shown = runner;
    sinceArrival = sinceSeen = 0;
    camera->shownPose.reset();  // a cut
    camera->SetEnabled(false);  // until the next picture
    UIUtil::SetActive(go_View, runner != nullptr);
    if (!runner) return;
    const IntPair size(glm::max(glm::round(rawImage_View->object().rect()->WorldBox().size()), Vec2(1)));
    if (camera->target && camera->target->size() == size) return;
    camera->target = MakeShared<RenderTexture>("Runner", size);
    rawImage_View->SetTexture(camera->target);
}

// It goes along softly, also round a base. At the lowest quality every other frame does without a new picture.
void RunnerView::Follow(const Engine::RunnerAI& runner) {
    camera->SetEnabled(Device::QualityLevel() > 0 || !camera->Enabled());
    constexpr float softness = 0.25f;  // seconds
    const auto base = Engine::RunnerUtility::GetTargetBaseByDirection(runner.runState());
    if (base != Match::MBaseType::None) goal = base;
    UIUtil::SetText(txt_Base, NameOfBase(goal));
    const Camera::Pose wanted = Match::RunnerShot::Of(runner.GetPosition(), goal, camera->target->size());
    const Camera::Pose last = camera->shownPose.value_or(wanted);
    const float share = 1 - std::exp(-Clock::Delta() / softness);
    camera->shownPose = {glm::mix(last.at, wanted.at, share), Nlerp(last.turn, wanted.turn, share),
                         glm::mix(last.fieldOfView, wanted.fieldOfView, share)};
}
