// The exported functions.
