// A library needs at least one source file; this one is all resources.
