#include "platform/Sprite.h"

// Until the drawing device is there, which frees the texture on its side.
__attribute__((weak)) Texture::~Texture() {}
