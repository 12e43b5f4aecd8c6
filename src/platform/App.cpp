/*
 * Holds two flags for the end of the program and answers for the device. quit and restart only set
 * flags; the main loop reads them after the present frame.
 */
#include "platform/App.h"

#include <SDL_error.h>
#include <SDL_misc.h>

#include <cstdio>
#include <cstdlib>

#include "core/base/Static.h"
#include "platform/GlDevice.h"
#include "platform/Log.h"

namespace {
Static<bool> ending = false;
Static<bool> restarting = false;
}  // namespace

Platform App::platform() {
#if defined(__ANDROID__)
    return Platform::Android;
#elif defined(__APPLE__)
    return Platform::Ios;
#else
    return Platform::Desktop;
#endif
}

void App::openAddress(const std::string& address) {
    log("open " + address);
    // Tests have no window, and nobody to show a page to.
    if (GlDevice::get() && SDL_OpenURL(address.c_str()) != 0) logWarning(SDL_GetError());
}

void App::quit() {
    ending = true;
}
void App::endNow() {
    // _Exit runs no destructors and does not flush streams, so that is done first.
    std::fflush(nullptr);
    std::_Exit(0);
}
void App::restart() {
    // Both are needed: ending stops the loop, restarting starts the program anew.
    ending = restarting = true;
}
bool App::isEnding() {
    return ending;
}
bool App::isRestarting() {
    return restarting;
}
