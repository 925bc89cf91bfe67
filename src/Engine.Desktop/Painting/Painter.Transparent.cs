using System.Numerics;

namespace Engine.Desktop;

/// <summary>Effects, sprites, lines and trails: all transparent renderers.</summary>
internal sealed unsafe partial class Painter
{
    private Picture? shapes;
    /// <summary>Where the air shimmers, and whether the picture has two tones; the last pass applies both.</summary>
    private readonly Vector4[] waves = new Vector4[4];
    private bool ink;

    private void DrawTransparent(in View view, Atmosphere air)
    {
        effects.Begin(view.Eye, view.Forward, view.Up);
        ink = false;
        AddMotes(view, air);
        for (var i = 0; i < transparent.Count; i++) AddTransparent(transparent[i].Renderer, view, air.SunTint);
        triangles.Draw(view.ToClip);
        DrawEffects(view, air.SunTint);
        CollectWaves(view);
    }

    /// <summary>Adds one renderer. Anything that the other batch has collected is drawn first, to keep the order.</summary>
    private void AddTransparent(Renderer renderer, in View view, Vector3 air, float alpha = 1)
    {
        if (renderer is Effect effect)
        {
            if (effect.AsSeen(view.ToLightSpace, view.IsScreen) is not { } playing) return;
            playing.Tint.W *= alpha;
            triangles.Draw(view.ToClip);
            effects.Quads.Add(playing);
            ink |= playing.Age < playing.Recipe.Ink;
            return;
        }
        DrawEffects(view, air);
        switch (renderer)
        {
            case SpriteRenderer { sprite: not null } sprite: AddSprite(sprite, view, alpha); break;
            case LineRenderer line: AddLine(line, view, alpha); break;
        }
    }

    /// <summary>Draws the effects that were added since the last call.</summary>
    private void DrawEffects(in View view, Vector3 air)
    {
        if (!effects.HasMore) return;
        shapes ??= new Picture(Path.Combine(Content.Folder, "Effects", "shapes.png"), 0, 0);
        effects.Draw(view.ToClip, air, Textures.Of(shapes));
    }

    private void AddSprite(SpriteRenderer seen, in View view, float alpha)
    {
        var sprite = seen.sprite!;
        var texture = Textures.Of(sprite.Picture);
        if (texture == 0) return;
        var half = seen.Size / 2;
        var matrix = seen.Drawn * view.ToLightSpace;
        var x = Vector3.TransformNormal(new Vector3(half.X, 0, 0), matrix);
        var y = Vector3.TransformNormal(new Vector3(0, half.Y, 0), matrix);
        var source = sprite.Source / new Vector4(sprite.Picture.Width, sprite.Picture.Height, sprite.Picture.Width, sprite.Picture.Height);
        var tint = TriangleBatch.Pack(seen.material == null ? seen.color : seen.color * seen.material.Color, alpha);
        Quad(triangles.Add(6, texture), matrix.Translation, x, y, new Vector4(source.X, source.Y, source.X + source.Z, source.Y + source.W), tint, tint);
    }

    /// <summary>A rectangle around a centre; the tints are those of its left and right side.</summary>
    private static void Quad(Span<TriangleBatch.Corner> to, Vector3 middle, Vector3 x, Vector3 y, Vector4 uv, uint left, uint right)
    {
        to[0] = new TriangleBatch.Corner { Position = middle - x + y, Uv = new Vector2(uv.X, uv.Y), Tint = left };
        to[1] = new TriangleBatch.Corner { Position = middle - x - y, Uv = new Vector2(uv.X, uv.W), Tint = left };
        to[2] = new TriangleBatch.Corner { Position = middle + x - y, Uv = new Vector2(uv.Z, uv.W), Tint = right };
        to[3] = to[0];
        to[4] = to[2];
        to[5] = new TriangleBatch.Corner { Position = middle + x + y, Uv = new Vector2(uv.Z, uv.Y), Tint = right };
    }

    /// <summary>A strip that always faces the camera.</summary>
    private void AddLine(LineRenderer line, in View view, float alpha)
    {
        var count = line.PointCount;
        if (count < 2) return;
        var picture = line.material?.Picture;
        var texture = picture == null ? 0 : Textures.Of(picture);
        if (picture != null && texture == 0) return;
        var corners = triangles.Add((count - 1) * 6, texture);
        var colour = line.material?.Color ?? Color.White;
        var at = Vector3.Transform(line.PointAt(0), view.ToLightSpace);
        var before = at;
        TriangleBatch.Corner left = default, right = default;
        for (var i = 0; i < count; i++)
        {
            var next = i + 1 < count ? Vector3.Transform(line.PointAt(i + 1), view.ToLightSpace) : at;
            var share = i / (count - 1f);
            var side = Vector3.Cross(next - before, view.IsOrthographic ? -view.Forward : view.Eye - at);
            side *= (line.startWidth + (line.endWidth - line.startWidth) * share) / 2 / (side.Length() + 1e-9f);
            var tint = TriangleBatch.Pack(Color.Lerp(line.startColor, line.endColor, share) * colour, alpha);
            var newLeft = new TriangleBatch.Corner { Position = at + side, Uv = new Vector2(share, 0), Tint = tint };
            var newRight = new TriangleBatch.Corner { Position = at - side, Uv = new Vector2(share, 1), Tint = tint };
            if (i > 0)
            {
                var to = corners[((i - 1) * 6)..];
                (to[0], to[1], to[2], to[3], to[4], to[5]) = (left, right, newRight, left, newRight, newLeft);
            }
            left = newLeft;
            right = newRight;
            before = at;
            at = next;
        }
    }

    /// <summary>Passes up to four places with shimmering air to the last pass.</summary>
    private void CollectWaves(in View view)
    {
        Array.Clear(waves);
        for (var i = 0; i < Math.Min(waves.Length, effects.Quads.Waves.Count); i++)
        {
            var (at, radius, strength) = effects.Quads.Waves[i];
            var (middle, edge) = (view.Share(at), view.Share(at + new Vector3(0, radius, 0)));
            var wide = new Vector2(Display.Aspect, 1);
            waves[i] = new Vector4(middle, Vector2.Distance(middle * wide, edge * wide), strength);
        }
    }
}
