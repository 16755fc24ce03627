#include "presentation/graphics/Graphics.h"
#include "presentation/graphics/ValueSetter.h"
#include "runtime/base/Log.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/PostVolume.h"

namespace Graphics {
struct BloomData : EnvKey {
    float intensity = 0;

    template <class F>
    static void Each(F visit) {
        visit(&BloomData::intensity);
    }
};
}  // namespace Graphics

// How much the lamps shine in the lens, by the volume on its object. Bloom that is switched off stays as it is.
class Graphics_BloomSetter : public Graphics::ValueSetter<Graphics::BloomData> {
public:
    void Setting(int key) override {
        if (isActive()) ValueSetter::Setting(key);
    }
    void Setting(int key, float lerp, float changeTime) override {
        if (isActive()) ValueSetter::Setting(key, lerp, changeTime);
    }
    bool SET(const Graphics::BloomData& data) override {
        if (!volume) return false;
        volume->bloom.intensity = data.intensity;
        return true;
    }
    bool GET(Graphics::BloomData& data) override {
        if (!volume) return false;
        data.intensity = volume->bloom.intensity;
        return true;
    }

protected:
    void OnStarted() override { Find(); }

private:
    void Find() {
        volume = object().Get<PostVolume>();
        if (!volume) Log::Error(Format("{0} BloomSetter : {1} has no PostVolume", Graphics::tag, object().name));
    }
    bool isActive() {
        if (!volume) Find();
        return volume && volume->bloom.active;
    }

    Ref<PostVolume> volume;

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_BloomSetter)
