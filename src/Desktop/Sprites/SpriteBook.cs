namespace Tidemark.Desktop.Sprites;

/// <summary>Keeps signs and icons in the atlas, in several sizes, so that they are sharp.</summary>
internal sealed class SpriteBook(Atlas atlas, IconStore icons) : ISpriteSource
{
    private readonly Dictionary<(Sprite Sprite, int Side), PixelArea> _places = [];

    /// <summary>Icons that are still being made, and their places.</summary>
    private readonly List<(Task<Color32[]> Icon, PixelArea Place)> _awaited = [];
    private int _generation;

    public Atlas Atlas => atlas;

    public Rect Find(Sprite sprite, float pixels)
    {
        var key = (sprite, ToStep(pixels));
        if (_generation != atlas.Generation || !_places.TryGetValue(key, out var place))
        {
            place = atlas.Reserve(key.Item2, key.Item2);
            // To make room the atlas may have dropped all other pictures.
            if (_generation != atlas.Generation)
            {
                _places.Clear();
                _awaited.Clear();
                _generation = atlas.Generation;
            }
            _places.Add(key, place);
            Fill(sprite, place);
        }
        return atlas.Locate(place);
    }

    /// <summary>Draws the next icon, and puts finished ones into the atlas. This is called each time before the screen is drawn.</summary>
    public void Work()
    {
        icons.DrawNext();
        for (var i = _awaited.Count - 1; i >= 0; i--)
        {
            var (icon, place) = _awaited[i];
            if (!icon.IsCompleted)
                continue;
            _awaited.RemoveAt(i);
            if (icon.IsCompletedSuccessfully && _generation == atlas.Generation)
                atlas.Write(place, icon.Result);
            else if (icon.Exception is { } error)
                Log.Error($"The icon of a model could not be drawn: {error.InnerException!.Message}", error.InnerException);
        }
    }

    /// <summary>Waits until all icons are in the atlas, so that none is missing in a screenshot.</summary>
    public void Finish()
    {
        while (_awaited.Count > 0)
        {
            Work();
            Thread.Yield();
        }
    }

    private void Fill(Sprite sprite, PixelArea place)
    {
        // The place stays clear until the icon is made.
        atlas.Write(place, sprite.Model is null ? SignPainter.Paint(sprite, place.Width) : []);
        if (sprite.Model is not null)
            _awaited.Add((icons.Find(sprite.Model, place.Width), place));
    }

    /// <summary>Rounds a size to one of a few steps, so that a growing widget does not fill the atlas.</summary>
    private static int ToStep(float pixels)
    {
        var step = pixels switch { <= 32 => 2, <= 64 => 4, <= 128 => 8, _ => 32 };
        return Math.Clamp((int)MathF.Ceiling(pixels / step - 0.01f) * step, 8, IconStore.Side);
    }
}
