// A library needs one source file, also where it holds only headers or looks.
