namespace Tidemark.Desktop.Rendering;

// Drivers finish a shader only when they first draw with it in such a place, which takes several pictures. So that happens before it is needed.
internal sealed partial class GraphicsDevice
{
    private const int Rest = 15;                    // pictures between two steps that the player sees
    private const int Kinds = 3;                    // of things: those that walk, stiff ones, and those that sway
    private const int LastStep = Kinds * (OutlinePainter.HiddenPasses + 1);
    private const int Tiny = 8;                     // pixels along each side of a picture for nobody

    private bool _isRehearsalDue, _isPatient, _wasRehearsed, _knowsDay, _knowsLamps;
    private int _picturesToStep, _step = int.MaxValue;

    /// <summary>Gets ready with the next picture of the level what that may not show yet.</summary>
    /// <param name="isPatient">Whether there is also time for what lies behind screens, since the player does not wait for the start.</param>
    public void Rehearse(bool isPatient) => (_isRehearsalDue, _isPatient) = (true, isPatient);

    /// <summary>Gets ready what the hero needs first, little by little, while the player is looking.</summary>
    public void RehearseSlowly() => _step = 0;

    private void RehearseIfDue(CameraPicture picture, float between, DrawTarget target)
    {
        ref var isLightKnown = ref picture.Lamps.Count > 0 ? ref _knowsLamps : ref _knowsDay;
        if (_isRehearsalDue)
        {
            (_isRehearsalDue, _wasRehearsed, isLightKnown, _step) = (false, true, true, int.MaxValue);
            RehearseLight(picture, between, target);
            // The smooth edges of icons.
            _world.Draw(SamplePicture.Create(), 1, Aside(PictureQuality.Best), PictureQuality.Best);
            _world.RehearseRisingLand();
            if (_isPatient)
                RehearseBlur();
        }
        else if (_wasRehearsed && !isLightKnown)
        {
            // Under lamps all shaders are other ones. The tide still lies over the first picture of a level.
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
        // Behind a screen lies a picture of the level.
        if (_isPatient && IsDirect(target, _quality))
            DrawInto(SamplePicture.CreateLater(), picture, between, Aside(_quality));
    }

    private void RehearseBlur()
    {
        // Without a graphics card sides of 2, 4 or 8 pixels have shaders of their own.
        var (from, to) = (RenderTexture.Rent(Tiny + 1, Tiny + 1), RenderTexture.Rent(Tiny + 1, Tiny + 1));
        _copier.Copy(from, to, new Material { Paint = Paint.Blur }, 1);
        from.Release();
        to.Release();
    }

    /// <summary>None needs more than two or three shaders.</summary>
    private void TakeStep(int step, CameraPicture picture, float between, DrawTarget target)
    {
        if (step == LastStep)
        {
            _world.RehearseRisingLand();
            return;
        }
        // Everything else would bring shaders of its own.
        DrawnMesh[] others = [.. picture.Meshes];
        picture.Meshes.Clear();
        var (pass, kind, isHidden) = (step / Kinds, step % Kinds, step >= Kinds);
        _world.HiddenPasses = pass;
        Draw([SamplePicture.CreateOutline(walks: kind == 0, sways: kind == 2, isHidden), .. isHidden ? SamplePicture.CreateHiding() : []], picture, between, target);
        _world.HiddenPasses = OutlinePainter.HiddenPasses;
        picture.Meshes.AddRange(others);
    }

    /// <summary>Draws the picture for nobody together with some things.</summary>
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
        // The picture itself begins with a clear window.
        _world.Draw(picture, between, target, _quality);
        picture.Meshes.RemoveRange(meshes, picture.Meshes.Count - meshes);
        picture.Swarms.RemoveRange(swarms, picture.Swarms.Count - swarms);
    }

    private DrawTarget Aside(in PictureQuality quality) => new DrawSurface(_gl, _graveyard, Tiny, Tiny, quality.Samples).Target;
}
