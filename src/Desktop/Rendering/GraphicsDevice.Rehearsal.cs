namespace Tidemark.Desktop.Rendering;

// Drivers finish a shader only when they first draw with it in such a place, which takes several pictures. So that happens before it is needed.
internal sealed partial class GraphicsDevice
{
    private const int Rest = 15;                    // pictures between two steps that the player sees
    private const int LastStep = 2 * (OutlinePainter.HiddenPasses + 1);
    private const int Tiny = 8;                     // pixels along each side of a picture for nobody

    private bool _isRehearsalDue, _wasRehearsed, _knowsLamps;
    private int _picturesToStep, _step = int.MaxValue;

    /// <summary>Gets ready with the next picture of the level what that may not show yet.</summary>
    public void Rehearse() => _isRehearsalDue = true;

    /// <summary>Gets ready what the hero needs first, little by little, while the player is looking.</summary>
    public void RehearseSlowly() => _step = 0;

    private void RehearseIfDue(CameraPicture picture, float between, DrawTarget target)
    {
        if (_isRehearsalDue)
        {
            (_isRehearsalDue, _wasRehearsed, _step) = (false, true, int.MaxValue);
            Draw(SamplePicture.CreateLater(), picture, between, target);
            // The smooth edges of icons.
            _world.Draw(SamplePicture.Create(), 1, Aside(PictureQuality.Best), PictureQuality.Best);
            _world.RehearseRisingLand();
        }
        else if (_wasRehearsed && !_knowsLamps && picture.Lamps.Count > 0)
        {
            // Under lamps all shaders are other ones. The tide still lies over the first picture of a cave.
            _knowsLamps = true;
            Draw(SamplePicture.CreateLater(), picture, between, target);
        }
        else if (_step <= LastStep && ++_picturesToStep >= Rest)
        {
            _picturesToStep = 0;
            TakeStep(_step++, picture, between, target);
        }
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
        var (pass, hasJoints, isHidden) = (step / 2, step % 2 == 0, step > 1);
        _world.HiddenPasses = pass;
        Draw([SamplePicture.CreateOutline(hasJoints, isHidden), .. isHidden ? SamplePicture.CreateHiding() : []], picture, between, target);
        _world.HiddenPasses = OutlinePainter.HiddenPasses;
        picture.Meshes.AddRange(others);
    }

    /// <summary>Draws the picture for nobody together with some things.</summary>
    private void Draw(IEnumerable<DrawnItem> things, CameraPicture picture, float between, DrawTarget target)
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
        _world.Draw(picture, between, IsDirect(target, _quality) ? target with { Width = Tiny, Height = Tiny } : Aside(_quality), _quality);
        picture.Meshes.RemoveRange(meshes, picture.Meshes.Count - meshes);
        picture.Swarms.RemoveRange(swarms, picture.Swarms.Count - swarms);
    }

    private DrawTarget Aside(in PictureQuality quality) => new DrawSurface(_gl, _graveyard, Tiny, Tiny, quality.Samples).Target;
}
