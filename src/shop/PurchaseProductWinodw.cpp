/*
 * Applies COMPONENT to the window; its refresh passes its name to NOT_BUILT and changes no member.
 */
#include "shop/PurchaseProductWinodw.h"

#include "platform/NotBuilt.h"
#include "platform/SceneObject.h"

COMPONENT(PurchaseProductWinodw);

void PurchaseProductWinodw::RefreshWindow() {
    NOT_BUILT("PurchaseProductWinodw::RefreshWindow");
}
