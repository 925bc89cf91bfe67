#version 330
in vec2 uv;
out vec4 result;
uniform sampler2D scene;
uniform sampler2D before;
uniform float share;
void main() { result = vec4(mix(texture(scene, uv).rgb, texture(before, uv).rgb, share), 1.0); }
