/*
 * Plays a match from a seed and shows its standing as a line of text. Starting builds the match
 * data from the seed, loads the stadium and then the match; after that each step, frame and late
 * frame is passed on to the match instance. A new seed reloads the scene, so the next game starts
 * along the same path.
 */
#include "match/presentation/GalleryWatch.h"

#include "foundation/app/AppData.h"
#include "match/data/Exhibition.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/stadium/StadiumManager.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Number.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "ui/app/AppMaster.h"

COMPONENT(GalleryWatch)

void GalleryWatch::OnStarted() {
    AppMaster::Initialize();
    AppData::Initialize();
    auto data = Match::Exhibition::OfSeed(uint64_t(seed)).Describe();
    Match::StadiumManager::LoadStadium(data->setInfo, data->teamMgr.homeTeam()->teamTID);
    Match::Instance::Initialize(data, {}, false);
    Match::Instance::Loading();
    Match::Instance::gameMgr->stadiumMgr->Initialize();
    Match::Instance::LoadMatch01();
}

void GalleryWatch::OnSeed() {
    auto typed = ToInt(input_Seed->GetText());
    // Text that isn't a number, or a negative one, leaves the seed and the running game as they
    // are.
    if (!typed || *typed < 0) return input_Seed->SetError("A seed is a whole number.");
    seed = *typed;
    Stage::Load(Stage::SceneName());
}

void GalleryWatch::OnSpeed(float scale) { Clock::SetTimeScale(scale); }

void GalleryWatch::OnStep() { Match::Instance::FixedUpdate(); }
void GalleryWatch::OnFrame() { Match::Instance::Update(); }

void GalleryWatch::OnLateFrame() {
    Match::Instance::LateUpdate();
    if (Match::Instance::isValid()) ShowStanding();
}

void GalleryWatch::ShowStanding() {
    const Match::GameInfo& info = Match::Instance::gameInfo();
    auto state = Match::Instance::gameMgr->GetGameState();
    std::array standing{info.inning(),    +info.inningType(), info.awayScore(), info.homeScore(),
                        info.ballCount(), info.strikeCount(), info.outCount(),  +state};
    // The text is built only when one of the eight values has changed. The seed needs no place
    // among them, as a new one reloads the scene.
    if (shown == standing) return;
    shown = standing;
    text_Standing->SetText(Format("Seed {0}  ·  {1} {2}  ·  {3}:{4}  ·  {5}-{6}, {7} out  ·  {8}", seed,
                                  NameOf(info.inningType()), info.inning(), info.awayScore(), info.homeScore(),
                                  info.ballCount(), info.strikeCount(), info.outCount(), NameOf(state)));
}

void GalleryWatch::OnRemoved() {
    Match::Instance::Destroy();
    // The time scale belongs to the clock and not to this scene, so a speed chosen here would
    // carry over.
    Clock::SetTimeScale(1);
}
