#pragma once
// For the .cpp of a component or record only: compiles its lists of fields and operations.
#include <memory>
#include <string>

#include "runtime/object/Component.h"
#include "runtime/object/FieldKinds.h"
#include "runtime/object/Fields.h"
#include "runtime/object/Record.h"

// Makes the class known by its name, with all that its FIELDS and METHODS list.
#define COMPONENT(...)                                                             \
    const ::Type& __VA_ARGS__::StaticType() {                                      \
        static const ::Type type = ::Reflect::MakeType<__VA_ARGS__>(#__VA_ARGS__); \
        return type;                                                               \
    }                                                                              \
    REGISTER_AS(REGISTER_NAME(registered, __COUNTER__), __VA_ARGS__)
#define REGISTER_AS(variable, ...) \
    [[maybe_unused]] static const bool variable = ::Types::Register(#__VA_ARGS__, __VA_ARGS__::StaticType);
#define REGISTER_NAME(name, number) REGISTER_JOIN(name, number)
#define REGISTER_JOIN(name, number) name##number

// The same for a class that derives from Record.
#define RECORD(...)                                                                \
    const ::Type& __VA_ARGS__::StaticType() {                                      \
        static const ::Type type = ::Reflect::MakeType<__VA_ARGS__>(#__VA_ARGS__); \
        return type;                                                               \
    }

struct Reflect {
    template <class T>
    static Type MakeType(const char* name) {
        static_assert(std::is_same_v<decltype(std::declval<T&>().FieldsOwner()), T*>,
                      "this class needs its own FIELDS(Base, …)");
        using Root = std::conditional_t<std::is_base_of_v<Component, T>, Component, Record>;
        static_assert(std::is_base_of_v<Root, T>, "derive from Component or Record");
        static_assert(std::is_base_of_v<typename T::Super, T>, "FIELDS names a class that is no base");
        Type type;
        type.name = name;
        if constexpr (!std::is_same_v<typename T::Super, Root>) type.base = &T::Super::StaticType();
        Lister<Root> lister{type};
        auto spare = std::make_unique<T>();
        spare->ListFields(lister);
        if constexpr (requires { spare->MethodsOwner(); })
            if constexpr (std::is_same_v<decltype(spare->MethodsOwner()), T*>) spare->ListMethods(lister);
        if constexpr (std::is_same_v<Root, Component>) {
            type.create = [] { return std::unique_ptr<Component>(std::make_unique<T>()); };
            type.calls = OverriddenCalls<T>();
        }
        return type;
    }

private:
    template <class Root>
    struct Lister {
        Type& type;

        template <class Owner, class... Kinds>
        void AddFields(Owner* owner, [[maybe_unused]] std::string_view names = {}, const Kinds&... fields) {
            auto* root = reinterpret_cast<const char*>(static_cast<const Root*>(owner));
            type.AddFields(names, {{uint32_t(reinterpret_cast<const char*>(&fields) - root), &KindOf<Kinds>()}...});
        }
        template <auto method>
        void AddMethod(const char* name) {
            type.methods.push_back(MakeMethod(name, std::integral_constant<decltype(method), method>()));
        }

    private:
        template <class Owner, class Result, Result (Owner::*method)()>
        static Method MakeMethod(const char* name, std::integral_constant<Result (Owner::*)(), method>) {
            return {name, nullptr, [](Component& owner, const void*) { (static_cast<Owner&>(owner).*method)(); }};
        }
        template <class Owner, class Result, class Argument, Result (Owner::*method)(Argument)>
        static Method MakeMethod(const char* name, std::integral_constant<Result (Owner::*)(Argument), method>) {
            using Value = std::remove_cvref_t<Argument>;
            return {name, &KindOf<Value>(),
                    [](Component& owner, const void* argument) {
                        (static_cast<Owner&>(owner).*method)(*static_cast<const Value*>(argument));
                    },
                    []() -> std::shared_ptr<void> { return std::make_shared<Value>(); }};
        }
    };

    template <class T>
    static uint8_t OverriddenCalls() {
        uint8_t calls = 0;
        using Plain = void (Component::*)();
        if constexpr (!std::is_same_v<decltype(&T::OnStep), Plain>) calls |= uint8_t(Call::Step);
        if constexpr (!std::is_same_v<decltype(&T::OnFrame), Plain>) calls |= uint8_t(Call::Frame);
        if constexpr (!std::is_same_v<decltype(&T::OnLateFrame), Plain>) calls |= uint8_t(Call::LateFrame);
        return calls;
    }
};
