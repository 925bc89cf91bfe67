// Matrices are uploaded as rows: MATRIX(rows, i) is the i-th of an array.
#define MATRIX(rows, i) transpose(mat4(rows[(i) * 4], rows[(i) * 4 + 1], rows[(i) * 4 + 2], rows[(i) * 4 + 3]))
