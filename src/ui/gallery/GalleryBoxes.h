#pragma once
#include "runtime/object/Component.h"
#include "ui/boxes/MessageBoxData.h"

class Text;

// The page of the gallery that opens each box.
class GalleryBoxes : public Component {
public:
    void OpenMessage();
    void OpenQuestion();
    void OpenOffer();
    void OpenSystem();
    void OpenTimer();
    void OpenWaiting();
    void OpenToast();

protected:
    void OnStarted() override;
    void OnFrame() override;

private:
    void Note(MsgID answer);
    void EndWaiting();

    Ref<Text> answer;

    FIELDS(Component, answer)
    METHODS(OpenMessage, OpenQuestion, OpenOffer, OpenSystem, OpenTimer, OpenWaiting, OpenToast)
};
