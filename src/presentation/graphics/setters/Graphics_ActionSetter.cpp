#include "presentation/graphics/environment/DataTable.h"
#include "presentation/graphics/environment/EnvSetter.h"
#include "runtime/object/Reflect.h"

namespace Graphics {
struct Action : EnvKey {
    Event<> onAction;

    template <class F>
    static void Each(F visit) {
        visit(&Action::onAction);
    }
};
}  // namespace Graphics

// Its template wires the entries one by one: table="weather 2" table.1="StartRain".
template <>
struct KindFor<Graphics::DataTable<Graphics::Action>> : ValueKind<Graphics::DataTable<Graphics::Action>> {
    using Table = Graphics::DataTable<Graphics::Action>;

    std::string_view name() const override { return "table of actions"; }
    bool Read(void* field, std::string_view text) const override {
        Graphics::EnvKey sizes;
        if (!sizes.Read(text)) return false;
        static_cast<Table*>(field)->Build(sizes);
        return true;
    }
    void* Element(void* field, size_t index) const override {
        auto& datas = static_cast<Table*>(field)->datas;
        return index < datas.size() ? &datas[index].onAction : nullptr;
    }
    const FieldKind* elementKind() const override { return &KindOf<Event<>>(); }
    void Copy(void* to, const void* from, const Twins& twins) const override {
        auto& table = *static_cast<Table*>(to) = *static_cast<const Table*>(from);
        for (Graphics::Action& data : table.datas) {
            Event<> original = std::exchange(data.onAction, Event<>());
            data.onAction.Untyped().CopyWires(original.Untyped(), twins);
        }
    }
};

// Calls what the scene wired to a key: at once, or in the middle of a fade.
class Graphics_ActionSetter : public Graphics::EnvSetter {
public:
    Graphics::DataTable<Graphics::Action> table;

    void Setting(int key) override {
        ing = 0;
        if (const Graphics::Action* action = table.Find(key))
            action->onAction();
        else
            Warn(key);
    }
    void Setting(int key, float lerp, float changeTime) override {
        if (changeImmediately) changeTime = 0;
        if (lerp <= 0 && changeTime <= 0) return Setting(key);
        table.Bring(key, lerp, setData);
        sec = ing = changeTime;
        if (changeTime <= 0) setData.onAction();
    }
    void Changing(float deltaTime) override {
        if (ing <= 0) return;
        ing -= deltaTime;
        if (ing >= sec / 2) return;
        ing = 0;
        setData.onAction();
    }

private:
    float sec = 0, ing = 0;
    Graphics::Action setData;

    FIELDS(Graphics::EnvSetter, table)
};

COMPONENT(Graphics_ActionSetter)
