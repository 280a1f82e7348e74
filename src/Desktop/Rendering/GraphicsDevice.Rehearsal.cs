namespace Tidemark.Desktop.Rendering;

// Drivers finish a shader when they first draw with it, which can take long. So shaders are used once before the game needs them.
internal sealed partial class GraphicsDevice
{
    private const int Rest = 15;                    // pictures between two steps, since each step delays a picture
    private const int Kinds = 3;                    // kinds of things, each with shaders of its own: figures that walk, stiff things, and things that sway
    private const int LastStep = Kinds * (OutlinePainter.HiddenPasses + 1);
    private const int Tiny = 8;                     // pixels along each side of a picture that nobody sees

    private bool _isRehearsalDue, _isPatient, _wasRehearsed, _knowsDay, _knowsLamps;
    private int _picturesToStep, _step = int.MaxValue;

    /// <summary>With the next picture, also draws things that may come later, so that their shaders are ready.</summary>
    /// <param name="isPatient">Whether there is also time for the shaders that draw the level behind an open screen.</param>
    public void Rehearse(bool isPatient) => (_isRehearsalDue, _isPatient) = (true, isPatient);

    /// <summary>Gets the shaders for outlines, hidden figures and rising land ready, a few at a time, as the player is already looking.</summary>
    public void RehearseSlowly() => _step = 0;

    private void RehearseIfDue(CameraPicture picture, float between, DrawTarget target)
    {
        ref var isLightKnown = ref picture.Lamps.Count > 0 ? ref _knowsLamps : ref _knowsDay;
        if (_isRehearsalDue)
        {
            (_isRehearsalDue, _wasRehearsed, isLightKnown, _step) = (false, true, true, int.MaxValue);
            RehearseLight(picture, between, target);
            // Icons have smooth edges, which need shaders of their own.
            _world.Draw(SamplePicture.Create(), 1, Aside(PictureQuality.Best), PictureQuality.Best);
            _world.RehearseRisingLand();
            if (_isPatient)
                RehearseBlur();
        }
        else if (_wasRehearsed && !isLightKnown)
        {
            // A level with lamps needs other shaders than one without.
            isLightKnown = true;
            RehearseLight(picture, between, target);
        }
        else if (_step <= LastStep && ++_picturesToStep >= Rest)
        {
            _picturesToStep = 0;
            TakeStep(_step++, picture, between, target);
        }
    }

    private void RehearseLight(CameraPicture picture, float between, DrawTarget target)
    {
        Draw(SamplePicture.CreateLater(), picture, between, target);
        // Behind an open screen, the level is drawn into a texture, which needs shaders of its own.
        if (_isPatient && IsDirect(target, _quality))
            DrawInto(SamplePicture.CreateLater(), picture, between, Aside(_quality));
    }

    private void RehearseBlur()
    {
        // Without a graphics card, pictures whose sides are powers of two, such as 8 pixels, need shaders of their own.
        var (from, to) = (RenderTexture.Rent(Tiny + 1, Tiny + 1), RenderTexture.Rent(Tiny + 1, Tiny + 1));
        _copier.Copy(from, to, new Material { Paint = Paint.Blur }, 1);
        from.Release();
        to.Release();
    }

    private void TakeStep(int step, CameraPicture picture, float between, DrawTarget target)
    {
        if (step == LastStep)
        {
            _world.RehearseRisingLand();
            return;
        }
        // The meshes of the level are left out, as they would bring shaders of their own.
        DrawnMesh[] others = [.. picture.Meshes];
        picture.Meshes.Clear();
        var (pass, kind, isHidden) = (step / Kinds, step % Kinds, step >= Kinds);
        _world.HiddenPasses = pass;
        Draw([SamplePicture.CreateOutline(walks: kind == 0, sways: kind == 2, isHidden), .. isHidden ? SamplePicture.CreateHiding() : []], picture, between, target);
        _world.HiddenPasses = OutlinePainter.HiddenPasses;
        picture.Meshes.AddRange(others);
    }

    /// <summary>Draws the picture together with some things, where nobody sees it.</summary>
    private void Draw(IEnumerable<DrawnItem> things, CameraPicture picture, float between, DrawTarget target) =>
        DrawInto(things, picture, between, IsDirect(target, _quality) ? target with { Width = Tiny, Height = Tiny } : Aside(_quality));

    private void DrawInto(IEnumerable<DrawnItem> things, CameraPicture picture, float between, DrawTarget target)
    {
        var (meshes, swarms) = (picture.Meshes.Count, picture.Swarms.Count);
        foreach (var thing in things)
        {
            if (thing is DrawnMesh mesh)
                picture.Meshes.Add(mesh);
            else if (thing is DrawnSwarm swarm)
                picture.Swarms.Add(swarm);
        }
        // Nothing is left of this in the window: the real picture begins with clearing it.
        _world.Draw(picture, between, target, _quality);
        picture.Meshes.RemoveRange(meshes, picture.Meshes.Count - meshes);
        picture.Swarms.RemoveRange(swarms, picture.Swarms.Count - swarms);
    }

    private DrawTarget Aside(in PictureQuality quality) => new DrawSurface(_gl, _graveyard, Tiny, Tiny, quality.Samples).Target;
}
