#pragma once
#include <vector>

#include "presentation/graphics/environment/EnvData.h"
#include "presentation/graphics/environment/EnvText.h"
#include "runtime/object/FieldKinds.h"

namespace Graphics {

// The values of one setter, an entry for each key. Its own key holds how many qualities, weathers, periods and times it
// tells apart; 0 means that one doesn't matter. Scenes write the sizes and then the entries, times first. The last
// values of an entry may be left out.
//     table="weather 2 time 3: #8C8F96, #848FA0, #6D7C96,
//                              #7D868E, #6E7880, #56606E"
template <class DATA>
struct DataTable : EnvKey {
    int mask = 0;
    std::vector<DATA> datas;

    const DATA* Find(int setkey) const {
        for (const DATA& data : datas)
            if (data.key == (setkey & mask)) return &data;
        return nullptr;
    }

    // Lays it out for these sizes. Entries it has already stay.
    void Build(const EnvKey& setupKey, const DATA* def = nullptr) {
        std::vector<DATA> built;
        auto upTo = [](int size) { return std::max(size, 1); };
        for (int quality = 0; quality < upTo(setupKey.quality()); ++quality)
            for (int weather = 0; weather < upTo(setupKey.weather()); ++weather)
                for (int period = 0; period < upTo(setupKey.period()); ++period)
                    for (int time = 0; time < upTo(setupKey.time()); ++time) {
                        int wanted = MakeKey(quality, weather, period, time);
                        auto old = std::find_if(datas.begin(), datas.end(), [&](auto& d) { return d.key == wanted; });
                        built.push_back(old == datas.end() ? DATA() : *old);
                        if (old == datas.end() && def) CopyBy(built.back(), *def);
                        built.back().key = wanted;
                    }
        datas = std::move(built);
        key = setupKey.key;
        mask = MaskKey(setupKey);
    }

    // What is between this time and the next one. False, and nothing changes, when the key has no entry.
    bool Bring(int setkey, float lerp, DATA& data) const {
        const DATA* now = Find(setkey);
        if (!now) return false;
        const DATA* next = lerp > 0 && time() ? Find(setkey + 1) : nullptr;
        LerpBy(data, *now, next ? *next : *now, lerp);
        return true;
    }

    bool Read(std::string_view text) {
        size_t colon = std::min(text.find(':'), text.size());
        EnvKey sizes;
        if (!sizes.Read(text.substr(0, colon))) return false;
        Build(sizes);
        text.remove_prefix(std::min(colon + 1, text.size()));
        if (text.empty()) return true;
        for (DATA& data : datas) {
            size_t comma = std::min(text.find(','), text.size());
            std::string_view words = text.substr(0, comma);
            bool fits = !words.empty();
            DATA::Each([&](auto value) { fits = fits && (words.empty() || TakeValue(data.*value, words)); });
            if (!fits || !words.empty()) return false;
            text.remove_prefix(std::min(comma + 1, text.size()));
        }
        return text.empty();
    }
};

}  // namespace Graphics

template <>
struct KindFor<Graphics::EnvKey> : ValueKind<Graphics::EnvKey> {
    std::string_view name() const override { return "key"; }
    bool Read(void* field, std::string_view text) const override {
        return static_cast<Graphics::EnvKey*>(field)->Read(text);
    }
};

template <class DATA>
struct KindFor<Graphics::DataTable<DATA>> : ValueKind<Graphics::DataTable<DATA>> {
    std::string_view name() const override { return "table of light"; }
    bool Read(void* field, std::string_view text) const override {
        return static_cast<Graphics::DataTable<DATA>*>(field)->Read(text);
    }
};
