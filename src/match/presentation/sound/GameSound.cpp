#include "match/presentation/sound/GameSound.h"

#include "foundation/settings/GameSetting.h"
#include "match/presentation/sound/CommentaryManager.h"
#include "match/presentation/sound/Stands.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"

namespace Match {
namespace {
// The field: the ball, those who play it, and the umpire.
class SoundPlayer : public SoundPart<EffectSoundType> {
public:
    explicit SoundPlayer(SceneObject& parent) : SoundPart("Effect", parent) {
        using enum EffectSoundType;
        for (int type = +CallBall; type < +EffectSoundType::Max; ++type)
            if (!Stands::isTheirs(EffectSoundType(type))) AddListed(SoundGroupType::Effect, type, type);
        AddListed(SoundGroupType::Effect, +InGameStart, +InGameLose);
        for (auto type : {Hit1, Hit2, Hit3, Bunt, CatcherCatch, DefenseCatch}) LoadTakes(type);
    }

    void PlayEffect(EffectSoundType type) {
        if (auto found = takes.find(type); found != takes.end()) ApplyClip(+type, found->second.Next());
        Play(type);
    }

    // He sees first, and then calls. Of two calls at once only the first is made.
    bool Call(EffectSoundType type) {
        constexpr float thinking = 0.3f;
        if (Clock::GameTime() < calledAt + thinking) return false;
        calledAt = Clock::GameTime();
        Play(type, true, 0, thinking);
        return true;
    }

private:
    // No two balls sound alike: the same stroke, recorded several times.
    struct Takes {
        std::array<Shared<AudioClip>, 4> clips;
        size_t last = 0;

        const Shared<AudioClip>& Next() { return clips[last = (last + 1) % clips.size()]; }
    };

    void LoadTakes(EffectSoundType type) {
        auto row = SoundListTBL::GetSound(SoundGroupType::Effect, +type);
        if (!row) return;
        auto& clips = takes[type].clips;
        clips[0] = Assets::Load<AudioClip>("Sound/" + row->filepath);
        for (size_t take = 1; take < clips.size(); ++take)
            clips[take] = Assets::Load<AudioClip>(Format("Sound/{0}_{1}", row->filepath, take + 1));
    }

    std::map<EffectSoundType, Takes> takes;
    double calledAt = -1;
};

class SoundCommentary : public SoundPart<CommentarySoundType>, Tavo::Sound::CommentaryVoice {
public:
    SoundCommentary(SceneObject& parent, bool isDefault) : SoundPart("Commentary", parent) {
        Add(CommentarySoundType::Max, nullptr, 1, false);
        CommentaryVoice& voice = *this;
        if (isDefault)
            commentaryMgr = std::make_unique<Tavo::Sound::MatchCommentaryManager>(voice);
        else
            commentaryMgr = std::make_unique<Tavo::Sound::HighlightCommentaryManager>(voice);
    }

    void Say(const std::string& path, const std::string& name) override {
        PlayFile(name, "Commentary/" + path + "/" + name, 1);
    }
    bool isSpeaking() const override { return IsPlaying(CommentarySoundType::Max); }
    bool HasSaid(const std::string& name) const override { return dicClip.contains(name); }

    std::unique_ptr<Tavo::Sound::CommentaryManager> commentaryMgr;
};

float CommentaryVolume() {
    return AppSound::GroupVolume(SettingType::Play_COMMENTARY, SettingType::Volume_COMMENTARY,
                                 SoundGroupType::Commentary);
}

// The sound engineer turns the stands down as soon as somebody speaks, cheers more than a murmur, and slowly up again.
float HushedTo(float now, bool isSomebodySpeaking, bool isCheering) {
    constexpr float murmur = 0.8f, cheers = 0.5f, down = 3, up = 0.7f;  // a second
    const float level = !isSomebodySpeaking ? 1 : isCheering ? cheers : murmur;
    return now > level ? std::max(level, now - down * Clock::Delta()) : std::min(level, now + up * Clock::Delta());
}
}  // namespace

struct GameSound::Parts {
    Parts(SceneObject& root, bool isDefault, Action<float> onRise)
        : sndEffect(root), stands(root, std::move(onRise)), sndCommentary(root, isDefault) {}

    template <class F>
    void ForEach(F&& change) {
        change(sndEffect), change(sndCommentary);
        for (SoundManager* part : stands.all()) change(*part);
    }

    SoundPlayer sndEffect;
    Stands stands;
    SoundCommentary sndCommentary;
    float hush = 1;  // of the stands, so that the commentators are understood
};

GameSound::GameSound() = default;
GameSound::~GameSound() = default;

void GameSound::Initialize(bool IsDefault) {
    Destroy();
    isMute = false;
    if (!AppSound::isValid()) return;
    Ref<SceneObject> root = Stage::Find("[SOUND]");
    parts = std::make_unique<Parts>(root ? *root : Stage::Create("[SOUND]"), IsDefault,
                                    [this](float share) { onStandsRise(share); });
    ApplyVolumes();
}

void GameSound::Destroy() { parts.reset(); }

void GameSound::Update() {
    if (!parts) return;
    parts->sndCommentary.commentaryMgr->Update();
    const bool isSomebodySpeaking = isPlayingCommentary() && CommentaryVolume() > 0;
    const float hush = HushedTo(parts->hush, isSomebodySpeaking, parts->stands.isCheering());
    if (hush == parts->hush) return;
    parts->hush = hush;
    ApplyVolumes();
}

void GameSound::ApplyVolumes() {
    using enum SettingType;
    const float effects = AppSound::GroupVolume(Play_EFFECT, Volume_EFFECT, SoundGroupType::Effect);
    const float songs = AppSound::GroupVolume(Play_CHEERSONG, Volume_CHEERSONG, SoundGroupType::Cheer);
    parts->sndEffect.SetLevel(effects);
    parts->stands.SetLevel(effects * parts->hush, songs * parts->hush);
    parts->sndCommentary.SetLevel(CommentaryVolume());
}

// Who turned the volume down still sees what the spectators do.
bool GameSound::isOn() const { return parts && !isMute; }

void GameSound::PlaySound(EffectSoundType type) {
    if (!isOn()) return;
    if (Stands::isTheirs(type)) return parts->stands.Play(type);
    const bool isCall = type <= EffectSoundType::CallTime;
    if (isCall && !parts->sndEffect.Call(type)) return;
    if (!isCall) parts->sndEffect.PlayEffect(type);
    parts->stands.Hear(type);
}

void GameSound::StopSound(EffectSoundType type, float fadeTime) {
    if (!isOn()) return;
    if (Stands::isTheirs(type)) return parts->stands.Stop(type, fadeTime);
    parts->sndEffect.FadeOut(type, fadeTime);
}

bool GameSound::MayCheer() const { return isOn() && !isMuteCheer && GameSetting::fVolume_CHEERSONG != 0; }

void GameSound::PlayCheer(CheerSoundType type) {
    if (MayCheer()) parts->stands.Sing(type);
}

void GameSound::PlayCheer(const std::string& path, const std::string& cheer, int volume) {
    if (MayCheer()) parts->stands.Sing(path + "/" + cheer, volume);
}

void GameSound::StopCheer() {
    if (isOn()) parts->stands.FallSilent(SoundDefineTBL::GetData(SoundDefine::CheerFadeTime));
}

bool GameSound::isPlayingCheer() const { return parts && parts->stands.isSinging(); }

void GameSound::PlayCommentary(CommentarySituation situation) {
    if (!isOn()) return;
    parts->stands.See(situation);
    if (!isMuteCommentary) parts->sndCommentary.commentaryMgr->PlayCommentary(situation);
}

void GameSound::StopCommentary() {
    if (isOn()) parts->sndCommentary.StopAll();
}

bool GameSound::isPlayingCommentary() const { return parts && parts->sndCommentary.isSpeaking(); }

void GameSound::MuteAllSound(bool mute) {
    isMute = mute;
    if (!parts || !mute) return;
    parts->ForEach([](SoundManager& part) { part.Break(); });
    parts->sndCommentary.commentaryMgr->StopSound();  // or the next sentence would break the silence
}

void GameSound::Pause() {
    if (!parts) return;
    parts->ForEach([](SoundManager& part) { part.Pause(); });
}

void GameSound::UnPause() {
    if (!parts) return;
    parts->ForEach([](SoundManager& part) { part.UnPause(); });
    ApplyVolumes();
}
}  // namespace Match
