#pragma once
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "foundation/Singleton.h"
#include "runtime/object/Action.h"

// Calls that come later, each under a key: a second one with the same key replaces the first. They count game time, by
// frames or by fixed steps.
class InvokeManager : public Singleton<InvokeManager> {
public:
    enum class UpdateType { None, Fixed };

    // The base for what callers hand to their own call.
    struct InvokeParam {
        virtual ~InvokeParam() = default;
    };
    using Param = std::shared_ptr<InvokeParam>;

    void Invoke(std::string_view key, Action<> action, double time, bool isRepeat = false) {
        Add(key, std::move(action), time, UpdateType::None, isRepeat);
    }
    void InvokeFixed(std::string_view key, Action<> action, double time, bool isRepeat = false) {
        Add(key, std::move(action), time, UpdateType::Fixed, isRepeat);
    }
    void Invoke(std::string_view key, Action<Param> action, Param param, double time, bool isRepeat = false) {
        Add(key, std::move(action), std::move(param), time, UpdateType::None, isRepeat);
    }
    void InvokeFixed(std::string_view key, Action<Param> action, Param param, double time, bool isRepeat = false) {
        Add(key, std::move(action), std::move(param), time, UpdateType::Fixed, isRepeat);
    }
    void Add(std::string_view key, Action<> action, double time, UpdateType update, bool isRepeat);
    void Add(std::string_view key, Action<Param> action, Param param, double time, UpdateType update, bool isRepeat);

    void CancelInvoke() { invokes.clear(); }
    void CancelInvoke(std::string_view key);
    void Destroy() { CancelInvoke(); }
    bool Contain(std::string_view key) const;  // one that was cancelled counts until the next step

    void Update();     // each frame
    void FixedStep();  // each fixed step

private:
    struct InvokeData {
        UpdateType updateType;
        std::string invokeKey;
        double invokeTime;
        Action<> invokeFunc;
        bool isRepeat;
        bool isEnd = false;
        double deltaTime = 0;
    };
    void Step(UpdateType type, double time);

    std::vector<std::shared_ptr<InvokeData>> invokes;  // in the order of adding
};
