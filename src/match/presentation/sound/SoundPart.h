#pragma once
#include "presentation/sound/SoundTables.h"
#include "presentation/sound/TSoundManager.h"
#include "runtime/asset/Assets.h"
#include "runtime/object/Stage.h"

namespace Match {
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
    void AddListed(SoundGroupType group, int first, int last) {
        for (int type = first; type <= last; ++type)
            if (auto row = SoundListTBL::GetSound(group, type))
                if (auto clip = Assets::Load<AudioClip>("Sound/" + row->filepath))
                    this->Add(Type(type), clip, float(row->adjustVolume) / 100, row->loop);
    }

protected:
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
}  // namespace Match
