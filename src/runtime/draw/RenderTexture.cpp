#include "runtime/draw/RenderTexture.h"

#include "runtime/draw/DeadHandles.h"

RenderTexture::~RenderTexture() {
    if (frame) DeadHandles::Inst().frames.push_back(frame);
}
