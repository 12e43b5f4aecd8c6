#pragma once

/// Leaves the bundles that came with the program where a finished patch would leave them.
/// Quick when they lie there already.
void copyBuiltBundles();
