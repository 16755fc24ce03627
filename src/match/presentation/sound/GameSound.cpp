#include "match/presentation/sound/GameSound.h"

#include "foundation/settings/GameSetting.h"
#include "match/presentation/sound/CommentaryManager.h"
#include "presentation/sound/AppSound.h"
#include "presentation/sound/SoundTables.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Stage.h"

namespace Match {
namespace {
// The sounds of one group, below an object that goes with them.
template <class Type>
class SoundPart : public TSoundManager<Type> {
public:
    SoundPart(std::string name, SceneObject& parent) : root(&Stage::Create(std::move(name), &parent)) {
        this->Initialize(root.get());
    }
    ~SoundPart() {
        this->Destroy();
        DestroyObject(root);
    }

    void SetLevel(float value) { this->SetVolume(level = value); }
    void FadeOut(Type sound, float seconds) { this->Stop(sound, seconds > 0 ? level / seconds : 0); }

protected:
    void AddListed(SoundGroupType group, int first, int last) {
        for (int type = first; type <= last; ++type)
            if (auto row = SoundListTBL::GetSound(group, type))
                if (auto clip = Assets::Load<AudioClip>("Sound/" + row->filepath))
                    this->Add(Type(type), clip, float(row->adjustVolume) / 100, row->loop);
    }
    // In the loudspeaker whose clip changes. False when there is no such file.
    bool PlayFile(const std::string& key, const std::string& file, float volume) {
        auto known = dicClip.find(key);
        if (known == dicClip.end()) {
            auto clip = Assets::Load<AudioClip>("Sound/" + file);
            if (!clip) return false;
            known = dicClip.emplace(key, clip).first;
        }
        this->ApplyClip(+Type::Max, known->second);
        this->ApplyVolume(+Type::Max, volume);
        this->Play(Type::Max);
        return true;
    }

    std::unordered_map<std::string, Shared<AudioClip>> dicClip;

private:
    Ref<SceneObject> root;
    float level = 1;
};

class SoundPlayer : public SoundPart<EffectSoundType> {
public:
    explicit SoundPlayer(SceneObject& parent) : SoundPart("Effect", parent) {
        using enum EffectSoundType;
        AddListed(SoundGroupType::Effect, +CallBall, +CrowdJeer_Away);
        AddListed(SoundGroupType::Effect, +InGameStart, +InGameLose);
    }
};

class SoundCheer : public SoundPart<CheerSoundType> {
public:
    explicit SoundCheer(SceneObject& parent) : SoundPart("Cheer", parent) {
        AddListed(SoundGroupType::Cheer, +CheerSoundType::Hit_Home, +CheerSoundType::StrikeOut_Away);
        Add(CheerSoundType::Max, nullptr, 1, false);
    }

    void PlayCheer(const std::string& file, int volume) { PlayFile(file, file, float(volume) / 100); }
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
        if (PlayFile(name, "Commentary/" + path + "/" + name, 1)) lastSaid = name;
    }
    bool isSpeaking() const override { return IsPlaying(CommentarySoundType::Max); }
    bool HasSaid(const std::string& name) const override { return dicClip.contains(name); }

    std::unique_ptr<Tavo::Sound::CommentaryManager> commentaryMgr;
    std::string lastSaid;
};
}  // namespace

struct GameSound::Parts {
    Parts(SceneObject& root, bool isDefault) : sndEffect(root), sndCheer(root), sndCommentary(root, isDefault) {}

    std::array<SoundManager*, 3> all() { return {&sndEffect, &sndCheer, &sndCommentary}; }

    SoundPlayer sndEffect;
    SoundCheer sndCheer;
    SoundCommentary sndCommentary;
};

GameSound::GameSound() = default;
GameSound::~GameSound() = default;

void GameSound::Initialize(bool IsDefault) {
    Destroy();
    isMute = false;
    if (!AppSound::isValid()) return;
    Ref<SceneObject> root = Stage::Find("[SOUND]");
    parts = std::make_unique<Parts>(root ? *root : Stage::Create("[SOUND]"), IsDefault);
    ApplyVolumes();
}

void GameSound::Destroy() { parts.reset(); }

void GameSound::Update() {
    if (parts) parts->sndCommentary.commentaryMgr->Update();
}

void GameSound::ApplyVolumes() {
    using enum SettingType;
    parts->sndEffect.SetLevel(AppSound::GroupVolume(Play_EFFECT, Volume_EFFECT, SoundGroupType::Effect));
    parts->sndCheer.SetLevel(AppSound::GroupVolume(Play_CHEERSONG, Volume_CHEERSONG, SoundGroupType::Cheer));
    parts->sndCommentary.SetLevel(
        AppSound::GroupVolume(Play_COMMENTARY, Volume_COMMENTARY, SoundGroupType::Commentary));
}

void GameSound::PlaySound(EffectSoundType type) {
    if (parts && !isMute && GameSetting::fVolume_EFFECT != 0) parts->sndEffect.Play(type);
}

void GameSound::StopSound(EffectSoundType type, float fadeTime) {
    if (parts && !isMute) parts->sndEffect.FadeOut(type, fadeTime);
}

bool GameSound::MayCheer() const { return parts && !isMute && !isMuteCheer && GameSetting::fVolume_CHEERSONG != 0; }

void GameSound::PlayCheer(CheerSoundType type) {
    if (!MayCheer()) return;
    parts->sndCheer.Break();
    parts->sndCheer.Play(type);
}

void GameSound::PlayCheer(const std::string& path, const std::string& cheer, int volume) {
    if (!MayCheer()) return;
    parts->sndCheer.Break();
    parts->sndCheer.PlayCheer(path + "/" + cheer, volume);
}

void GameSound::StopCheer() {
    if (!parts || isMute) return;
    const float fadeTime = SoundDefineTBL::GetData(SoundDefine::CheerFadeTime);
    for (int type = +CheerSoundType::Hit_Home; type <= +CheerSoundType::Max; ++type)
        parts->sndCheer.FadeOut(CheerSoundType(type), fadeTime);
}

bool GameSound::isPlayingCheer() const { return parts && parts->sndCheer.IsPlaying(CheerSoundType::Max); }

void GameSound::PlayCommentary(CommentarySituation situation) {
    if (parts && !isMute && !isMuteCommentary) parts->sndCommentary.commentaryMgr->PlayCommentary(situation);
}

void GameSound::StopCommentary() {
    if (parts && !isMute) parts->sndCommentary.StopAll();
}

bool GameSound::isPlayingCommentary() const { return parts && parts->sndCommentary.isSpeaking(); }

const std::string& GameSound::lastCommentary() const {
    static const std::string none;
    return parts ? parts->sndCommentary.lastSaid : none;
}

void GameSound::MuteAllSound(bool mute) {
    isMute = mute;
    if (!parts || !mute) return;
    for (SoundManager* part : parts->all()) part->Break();
    parts->sndCommentary.commentaryMgr->StopSound();  // or the next sentence would break the silence
}

void GameSound::Pause() {
    if (!parts) return;
    for (SoundManager* part : parts->all()) part->Pause();
}

void GameSound::UnPause() {
    if (!parts) return;
    for (SoundManager* part : parts->all()) part->UnPause();
    ApplyVolumes();
}
}  // namespace Match
