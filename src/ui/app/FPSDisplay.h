#pragma once
#include <map>
#include <string>

#include "runtime/object/Component.h"

class Text;

// Frame time and frame rate in the corner of the screen, for as long as the game runs. The settings show and hide it.
class FPSDisplay : public Component {
public:
    // Adds to what a part of the frame costs, in seconds, under its own key.
    static void AddTime(const std::string& key, float value);

    // What others note here, to look at with a debugger
    static inline uint32_t latencyGap = 0;
    static inline int pitcherOverall = 0, batterOverall = 0, cameraType = 0;
    static inline bool isMatch = false;

    int lastFPS = 0;                    // frames of the last whole second
    float lastTime = 0;                 // ms a frame took in it
    std::map<std::string, float> time;  // and the parts of that

protected:
    void OnCreated() override;
    void OnStarted() override;
    void OnFrame() override;
    void OnRemoved() override;

private:
    void CloseWindow();
    void Write();

    static inline std::map<std::string, float> updateTime;
    static inline int displays = 0;
    Ref<Text> text;
    double timeA = 0;
    int fps = 0;
    float deltaTime = 0;

    FIELDS(Component, text)
};
