/*
 * Checks two widgets that show what a camera sees: a 3D preview with its outline, and a blurred
 * background. Each test builds a small scene from YAML in a UiBench, lets the world draw and then
 * looks at the textures. The first follows a preview through being hidden and seen again, the
 * second a background through a change of the window's size.
 */
namespace Tidemark.Game.Tests;

public sealed class PreviewTests
{
    [Fact]
    public void APreviewDrawsOnlyWhileItIsSeen()
    {
        using var game = new UiBench("""
            /Screen:
              Canvas:
              /Chest:
                UI3DScene: { camera: /Eye, holder: /Eye/Holder, cameraSize: 300, oneFrameCamera: true, postprocessingOutline: Pen, outlineSettings: [{ blurSize: 8 }, { blurSize: 2 }] }
                /Eye: { Camera: { isOrthographic: true }, /Holder: }
              /Line: { active: false, Picture: }
              /Glow: { UI3DSceneOutline: { image: ~/Screen/Line } }
            """, ("Pen.material.yaml", "paint: Halo"));
        var preview = game.Get<UI3DScene>("Screen/Chest");
        var drawn = (HeadlessGraphics)game.World.Platform.Graphics;
        Assert.True(preview.IsReady);
        // One look, then each line twice in both directions.
        Assert.Equal(1 + 2 * 4, drawn.DrawCount);
        // HalfHeight is half of cameraSize: 300 / 2 = 150.
        Assert.Equal(150, game.Get<Camera>("Screen/Chest/Eye").HalfHeight);

        preview.SceneObject.SetActive(false);
        // The outline gets its preview while that is hidden, so the picture it fills must stay
        // inactive until there is a texture again.
        game.Get<UI3DSceneOutline>("Screen/Glow").Init(preview);
        game.World.Tick();
        Assert.Equal((false, null, false), (preview.IsReady, preview.Texture, game.Scene.Find("Screen/Line")!.IsActive));
        preview.SceneObject.SetActive(true);
        game.World.Tick();
        Assert.Same(preview.Texture, game.Get<Picture>("Screen/Line").Shown);
    }

    [Fact]
    public void ABackgroundKeepsItsPictureUntilTheWindowChanges()
    {
        using var game = new UiBench("""
            /Eye: { Camera: }
            /Screen: { Canvas:, /Ground: { Picture: { enabled: false }, BluredBackgroundImage: { outputImage: ., camera: ~/Eye } } }
            """);
        var (background, picture) = (game.Get<BluredBackgroundImage>("Screen/Ground"), game.Get<Picture>("Screen/Ground"));
        background.UpdateImage();
        var first = picture.Shown!;
        // The picture has half the window's size, so the width of 1920 set below gives 960.
        Assert.Equal((true, 540, 960), (picture.Enabled, first.Width, first.Height));
        // The camera is only borrowed: it has no target any more once the picture is drawn.
        Assert.Null(game.Get<Camera>("Eye").Target);
        background.UpdateImage();
        Assert.Same(first, picture.Shown);
        game.Window.Size = new System.Numerics.Vector2(1920, 1080);
        game.World.Tick();
        Assert.Equal(960, picture.Shown!.Width);
    }
}
