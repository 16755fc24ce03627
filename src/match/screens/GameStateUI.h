#pragma once
#include <vector>

#include "match/data/GameStateType.h"
#include "ui/UIManager.h"

namespace Match {
// Something on the screen that follows the states of the match. It hears of every entry, also twice and while it is
// hidden, and decides then whether it shows; only what shows is updated and left.
class IGameStateUI {
public:
    virtual ~IGameStateUI() = default;
    virtual void OnEnter(GameStateType state) = 0;
    virtual void OnUpdate(GameStateType state) {}  // once a frame
    virtual void OnExit(GameStateType state) {}
};

// Tells several of them, in the order they were added.
class GameStateUI {
public:
    void Add(const Ref<UIBase>& ui);  // what doesn't follow the states is passed over
    void Del(const Ref<UIBase>& ui);
    void Clear() { gsUIs.clear(); }

    void OnEnter(GameStateType state) const;
    void OnUpdate(GameStateType state) const;
    void OnExit(GameStateType state) const;

private:
    struct Entry {
        Ref<UIBase> ui;
        IGameStateUI* follower;
    };
    void TellShown(void (IGameStateUI::*call)(GameStateType), GameStateType state) const;

    std::vector<Entry> gsUIs;
};
}  // namespace Match

// A panel that shows in some states of the match.
class StatePanel : public UIBase, public Match::IGameStateUI {
public:
    using State = Match::GameStateType;

    // Shows or hides it; one that shows is filled.
    void OnEnter(State state) override;

protected:
    virtual bool IsShownIn(State state) const { return true; }
    virtual void Apply(State state) {}

    FIELDS(UIBase)
};

// A screen of the match: panels in numbered slots, to which it passes the states on.
class StateScreen : public UIManager, public Match::IGameStateUI {
public:
    using State = Match::GameStateType;

    void Clear() override;
    void OnEnter(State state) override;
    void OnUpdate(State state) override { stateUIs.OnUpdate(state); }
    void OnExit(State state) override { stateUIs.OnExit(state); }

protected:
    virtual bool IsShownIn(State state) const { return true; }

    // The node of that name below it, or else the template GamePlay/NAME. None where there is neither.
    template <class T = UIBase, class Slot>
    Ref<T> LoadUI(Slot slot, const char* name) {
        auto part = Active<T>(int(slot), UIResc("GamePlay", name), {}, true, HasTemplate(name));
        stateUIs.Add(part);
        return part;
    }
    static bool HasTemplate(std::string_view name);

    Match::GameStateUI stateUIs;

    FIELDS(UIManager)
};
