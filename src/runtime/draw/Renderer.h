#pragma once
#include <memory>
#include <string>

#include "runtime/base/Color.h"
#include "runtime/draw/InterfacePass.h"
#include "runtime/draw/PageChanges.h"
#include "runtime/draw/ScenePass.h"
#include "runtime/draw/Sharpness.h"
#include "runtime/draw/TextureUnits.h"

class DrawList;
class RenderTexture;

// Draws frames. One lives as long as its window does:
//     renderer.Begin(window.size());
//     renderer.Draw(list);
//     window.Show();
class Renderer {
public:
    static constexpr Color emptyWindow = Color::Hex(0x08121B);

    Renderer();

    // What follows is drawn onto the window, or onto a texture.
    void Begin(IntPair size, Color background = emptyWindow);
    void Begin(const RenderTexture& texture, Color background = Color::Clear());
    void Draw(const RenderScene& scene, const View& view);
    void Draw(const DrawList& list);                                 // its pixels are the target's
    // The same over a field on the window that always moves: only what has changed is drawn anew.
    void DrawOver(const DrawList& list);
    void Paint(const RenderTexture& texture, const DrawList& list);  // all of it anew, with its smaller copies

    // All that a window shows while there is no world behind the interface. Only what differs from the last page is
    // drawn; false when nothing does.
    bool DrawPage(const DrawList& list, IntPair size);

    // Begins with the field as it was last seen, which takes much less. False when there is no such picture.
    bool BeginWithFieldAgain(IntPair size);
    // Without a graphics card: how long it took until the last picture of the field was seen. The next ones follow from
    // it.
    void FieldTook(double seconds) { sharpness.PictureTook(seconds); }

    void Finish();  // waits until the card has drawn it all, to measure it

    // What was drawn since Begin: RGBA rows from the top.
    std::vector<uint8_t> Pixels() const;
    void SavePicture(const std::string& path) const;  // as a PNG; throws an Error when it can't

private:
    void Clear(Color background);
    void FreeDeadHandles();

    TextureUnits textures;
    InterfacePass interface;
    std::unique_ptr<ScenePass> scenes;  // from the first 3D picture on
    Shared<RenderTexture> page;         // the last one
    PageChanges changes;
    Shared<RenderTexture> veil;  // the interface that was last drawn over a field
    PageChanges veilChanges;
    std::vector<const Texture*> repainted;  // since then
    Sharpness sharpness;  // of the field on the window
    int fields = 0;       // pictures of it on the window since Begin
    uint32_t target = 0;
    IntPair size{1};
    bool flipped = false;
};
