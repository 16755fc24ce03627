#pragma once
#include <array>
#include <charconv>
#include <deque>
#include <string>
#include <vector>

#include "runtime/asset/Assets.h"
#include "runtime/base/Color.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Clone.h"
#include "runtime/object/Event.h"
#include "runtime/object/Record.h"
#include "runtime/object/SceneObject.h"
#include "runtime/object/Type.h"

// One kind for each sort of field that a component may list. A sort that isn't here can't be listed.
template <class T>
struct KindFor;

template <class T>
const FieldKind& KindOf() {
    static constexpr KindFor<T> kind{};
    return kind;
}

namespace FieldText {
bool Read(bool& value, std::string_view text);
bool Read(int32_t& value, std::string_view text);
bool Read(int64_t& value, std::string_view text);
bool Read(float& value, std::string_view text);
bool Read(double& value, std::string_view text);
bool Read(std::string& value, std::string_view text);
bool Read(Vec2& value, std::string_view text);
bool Read(Vec3& value, std::string_view text);
bool Read(Vec4& value, std::string_view text);
bool Read(IntPair& value, std::string_view text);
bool Read(Color& value, std::string_view text);  // "#RRGGBB", "#RRGGBBAA", or a name of the theme with "/alpha"
template <class T>
std::string Show(const T& value);
}  // namespace FieldText

SceneObject* FindTemplateRoot(std::string_view path);

template <class T>
struct ValueKind : FieldKind {
    void Copy(void* to, const void* from, const Twins&) const override {
        *static_cast<T*>(to) = *static_cast<const T*>(from);
    }
};

template <class T>
concept PlainValue = requires(T& value) {
    FieldText::Read(value, std::string_view());
};

template <PlainValue T>
struct KindFor<T> : ValueKind<T> {
    std::string_view name() const override { return "value"; }
    bool Read(void* field, std::string_view text) const override {
        return FieldText::Read(*static_cast<T*>(field), text);
    }
    std::string Show(const void* field) const override { return FieldText::Show(*static_cast<const T*>(field)); }
};

template <class T>
requires std::is_enum_v<T>
struct KindFor<T> : ValueKind<T> {
    std::string_view name() const override { return "choice"; }
    bool Read(void* field, std::string_view text) const override {
        if constexpr (NamedEnum<T>) {
            if (auto value = FromName<T>(text)) {
                *static_cast<T*>(field) = *value;
                return true;
            }
        }
        int32_t number = 0;
        return FieldText::Read(number, text) && (*static_cast<T*>(field) = T(number), true);
    }
    std::string Show(const void* field) const override {
        if constexpr (NamedEnum<T>) return std::string(NameOf(*static_cast<const T*>(field)));
        return std::to_string(int64_t(*static_cast<const T*>(field)));
    }
};

// A reference to a node, a component, or an interface that a component has.
template <class T>
struct KindFor<Ref<T>> : FieldKind {
    std::string_view name() const override { return "reference"; }
    bool Point(void* field, SceneObject& node) const override {
        auto& ref = *static_cast<Ref<T>*>(field);
        if constexpr (std::is_same_v<T, SceneObject>)
            ref = &node;
        else if (!(ref = node.Get<T>()))
            ref = node.GetBelow<T>();  // the label of a widget
        return bool(ref);
    }
    // In an attribute it names another template: the row that a list clones.
    bool Read(void* field, std::string_view text) const override {
        SceneObject* root = FindTemplateRoot(text);
        return root && Point(field, *root);
    }
    void Copy(void* to, const void* from, const Twins& twins) const override {
        auto& ref = *static_cast<Ref<T>*>(to) = *static_cast<const Ref<T>*>(from);
        twins.Follow(ref);
    }
    Component* Target(void* field) const override {
        if constexpr (std::is_base_of_v<Component, T>) return static_cast<Ref<T>*>(field)->get();
        return nullptr;
    }
};

// Something of content/, by its path.
template <class T>
struct KindFor<Shared<T>> : ValueKind<Shared<T>> {
    std::string_view name() const override { return "asset"; }
    bool Read(void* field, std::string_view text) const override {
        auto& asset = *static_cast<Shared<T>*>(field);
        asset = text.empty() ? Shared<T>() : Assets::Load<T>(text);
        return text.empty() || asset;
    }
};

template <class List, class Item>
struct ListKind : FieldKind {
    std::string_view name() const override { return "list"; }
    void Copy(void* to, const void* from, const Twins& twins) const override {
        auto& copy = *static_cast<List*>(to);
        auto& original = *static_cast<const List*>(from);
        if constexpr (requires { copy.resize(1); }) copy.resize(original.size());
        for (size_t i = 0; i < original.size(); ++i) KindOf<Item>().Copy(&copy[i], &original[i], twins);
    }
    void* Element(void* field, size_t index) const override {
        auto& list = *static_cast<List*>(field);
        if constexpr (requires { list.resize(1); })
            if (index == list.size()) list.resize(index + 1);
        return index < list.size() ? &list[index] : nullptr;
    }
    const FieldKind* elementKind() const override { return &KindOf<Item>(); }
    // A list of plain values in one attribute: "1, 2, 3".
    bool Read(void* field, std::string_view text) const override {
        for (size_t i = 0; !text.empty(); ++i) {
            size_t end = std::min(text.find(','), text.size());
            std::string_view part = text.substr(0, end);
            while (part.starts_with(' ')) part.remove_prefix(1);
            void* item = Element(field, i);
            if (!item || !KindOf<Item>().Read(item, part)) return false;
            text.remove_prefix(std::min(end + 1, text.size()));
        }
        return true;
    }
};
template <class T>
requires(!std::is_same_v<T, bool>) struct KindFor<std::vector<T>> : ListKind<std::vector<T>, T> {
};
template <class T>
struct KindFor<std::deque<T>> : ListKind<std::deque<T>, T> {};
template <class T, size_t size>
struct KindFor<std::array<T, size>> : ListKind<std::array<T, size>, T> {};

template <class T>
requires std::is_base_of_v<Record, T>
struct KindFor<T> : FieldKind {
    std::string_view name() const override { return "record"; }
    void Copy(void* to, const void* from, const Twins& twins) const override {
        auto* copy = static_cast<Record*>(static_cast<T*>(to));
        auto* original = static_cast<const Record*>(static_cast<const T*>(from));
        for (const Type* type = &T::StaticType(); type; type = type->base)
            for (const Field& field : type->fields) field.kind->Copy(field.In(copy), field.In(original), twins);
    }
    const Type* recordType() const override { return &T::StaticType(); }
    // Some have a short form for templates.
    bool Read(void* field, std::string_view text) const override {
        if constexpr (requires(T & record) { record.Read(text); }) return static_cast<T*>(field)->Read(text);
        return false;
    }
};

template <class... Args>
struct KindFor<Event<Args...>> : FieldKind {
    std::string_view name() const override { return "event"; }
    void Copy(void* to, const void* from, const Twins& twins) const override {
        event(to)->CopyWires(static_cast<const Event<Args...>*>(from)->Untyped(), twins);
    }
    EventCore* event(void* field) const override { return &static_cast<Event<Args...>*>(field)->Untyped(); }
    const FieldKind* eventValue() const override {
        if constexpr (sizeof...(Args) == 1)
            return (&KindOf<std::remove_cvref_t<Args>>(), ...);
        else
            return nullptr;
    }
};
