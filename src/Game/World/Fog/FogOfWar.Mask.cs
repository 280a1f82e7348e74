using System.Numerics;

namespace Tidemark.Game;

// What is still covered: a picture of the level from above, white where the clouds lie. It is kept beside the save.
public sealed partial class FogOfWar
{
    private static readonly PropertyId Softness = "_Parameter";

    [Authored] private int _textureSize = 1024;                 // pixels from south to north
    [Authored] private float _softness = 6;                     // pixels

    private RenderTexture? _fogTexture;
    private RenderTexture? _materialTexture;                    // the mask with soft edges, as it is drawn

    private Task _writing = Task.CompletedTask;
    private Vector3 _writtenPlace = new(float.NaN);             // the last place cleared before the mask was saved; until another one is cleared, there is nothing new to save

    /// <summary>Where the mask of this level lies, in the folder of the saves.</summary>
    public string Filename => field ??= SceneObject.Scene!.Name + ".png";

    private IGraphicsDevice Device => World.Platform.Graphics;

    public void SaveToFile()
    {
        _writing.Wait();
        if (_fogTexture is { } mask)
            Write(Device.Read(mask), mask.Width, mask.Height);
    }

    /// <returns>False when there is no mask that could be read.</returns>
    public bool LoadFromFile()
    {
        try
        {
            if (_fogTexture is not { } mask || World.Files.Read(Filename) is not { } file)
                return false;
            var pixels = Png.Decode(file, out var width, out var height);
            if ((width, height) != (mask.Width, mask.Height))
                throw new InvalidDataException($"The picture has {width} by {height} pixels instead of {mask.Width} by {mask.Height}.");
            Device.Copy(new Texture(width, height) { Pixels = pixels }, mask);
            return true;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            Log.Warning($"What was seen in '{SceneObject.Scene?.Name}' cannot be read: {error.Message}");
            return false;
        }
    }

    public void DestroyTextures()
    {
        _fogTexture?.Release();
        _materialTexture?.Release();
        (_fogTexture, _materialTexture) = (null, null);
        _renderer.Shown = null;
    }

    /// <summary>Saves the mask without holding up the game.</summary>
    private void SaveInBackground()
    {
        if (_fogTexture is not { } mask || _writtenPlace.Equals(_shown.Place) || !_writing.IsCompleted)
            return;
        _writtenPlace = _shown.Place;
        var (pixels, width, height) = (Device.Read(mask), mask.Width, mask.Height);
        _writing = Task.Run(() => Write(pixels, width, height));
    }

    private void Write(Color32[] pixels, int width, int height)
    {
        try
        {
            World.Files.Replace(Filename, Png.Encode(pixels, width, height));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Not worth stopping the game: the player only finds clouds again over what he saw on this visit.
            Log.Warning($"The map of what was seen in '{Filename}' cannot be kept: {error.Message}");
        }
    }

    private void CreateTextures()
    {
        var width = (int)(_aspect * _textureSize);
        _fogTexture = RenderTexture.Rent(width, _textureSize);
        _materialTexture = RenderTexture.Rent(width, _textureSize);
        _renderer.Shown = _materialTexture;
        // The first pixel of the mask is the north-eastern corner of the level, so the picture is drawn turned half round.
        _renderer.Part = new Rect(Vector2.One, Vector2.Zero);
    }

    private void Cover() => Device.Copy(new Texture(1, 1) { Pixels = [new Color32(255, 255, 255)] }, _fogTexture!);

    private void Draw()
    {
        if (_fogTexture is not { } mask)
            return;
        var spare = RenderTexture.Rent(mask.Width, mask.Height);
        Device.Copy(mask, spare);
        Device.Copy(spare, mask, _fogMaterial);
        _blurMaterial.Set(Softness, _softness);
        Device.Copy(mask, spare, _blurMaterial, 1);
        Device.Copy(spare, _materialTexture!, _blurMaterial, 2);
        spare.Release();
    }
}
