#pragma once
#include <functional>
#include <memory>
#include <string>

#include "runtime/object/Event.h"
#include "runtime/object/SceneObject.h"

class Template;

// A scene change that was asked for. It always finishes, even when the scene can't be loaded.
struct SceneLoad {
    bool isDone = false;
    std::string error;  // empty when all went well
};

// All that lives at this moment: the running scene, what outlives scenes, and the frame that moves them.
class Stage {
public:
    static SceneObject& Scene();  // the running scene's root
    static SceneObject& Kept();   // what survives a scene change
    static void Keep(SceneObject& object);

    // Without a parent, a new object belongs to the running scene.
    static SceneObject& Create(std::string name, SceneObject* parent = nullptr);
    // A copy, named "… (Clone)" as everywhere in the game; awake when its parent is.
    static SceneObject& Clone(const SceneObject& from, SceneObject* parent = nullptr);

    static Ref<SceneObject> Find(std::string_view name);
    template <class T>
    static std::vector<Ref<T>> All() {
        auto all = Kept().GetAllBelow<T>();
        auto scene = Scene().GetAllBelow<T>();
        all.insert(all.end(), scene.begin(), scene.end());
        return all;
    }

    // The change happens at the end of the frame, never inside the caller: a scene is the template scenes/NAME.
    static std::shared_ptr<const SceneLoad> Load(std::string name);
    static const std::string& SceneName();

    // One frame: fixed steps, frame calls, delayed calls and routines, late calls; then `present` lays out and draws.
    static void Frame(double realSeconds);
    static std::function<void()> present;

    // The window lost or regained its focus; it was minimised; the game ends.
    static const Event<bool>& onPaused();
    static const Event<>& onMinimized();
    static const Event<>& onQuit();
    static void Close();  // the player closes the window: it quits unless the game has something to say about that
    static std::function<bool()> mayClose;
    static void Quit();
    static bool isQuitting();
    // Removes everything, in order. Nothing of the game may be called afterwards.
    static void Clear();

private:
    static void ChangeScene();
};
