using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class GraphicsSystem
{
    private readonly List<Renderer> _changed = [];
    private readonly List<CameraPicture> _pictures = [];
    private readonly List<CameraPicture> _spare = [];
    private readonly LampOrder _lampOrder = new();

    /// <summary>Finds out what each camera sees, and tells the renderers that have come into sight or left it.</summary>
    internal void FindVisible()
    {
        PlaceShapes();
        SortCameras();
        _spare.AddRange(_pictures);
        _pictures.Clear();
        foreach (var camera in _cameras)
            _pictures.Add(Look(camera));

        foreach (var renderer in _renderers)
        {
            if (renderer.IsSeen != renderer.IsVisible)
                _changed.Add(renderer);
            else
                renderer.IsSeen = false;
        }
        // Only now, after the loop: listeners may switch renderers on and off, which changes the list.
        foreach (var renderer in _changed)
        {
            try
            {
                if (renderer.GraphicsSlot >= 0)
                    renderer.ReportSight();
            }
            catch (Exception error)
            {
                world.Report(error, renderer);
            }
        }
        _changed.Clear();
    }

    /// <summary>Adds to <see cref="Pictures"/> the canvases that do not stand in the world.</summary>
    internal void HandOver()
    {
        CameraPicture? over = null;
        foreach (var canvas in Canvases)
        {
            if (canvas.IsInWorld)
                continue;
            if (canvas.Camera is null)
                (over ??= RentPicture()).Canvases.Add(canvas);
            else if (_cameras.IndexOf(canvas.Camera) is var index and >= 0)
                _pictures[index].Canvases.Add(canvas);
        }
        if (over is not null)
        {
            (over.Clear, over.Target, over.Tick) = (_pictures.Count == 0 ? ClearMode.Color : ClearMode.Depth, null, world.Clock.Frame);
            (over.Level, over.Background) = (_plainLevel, Color.Black);
            _pictures.Add(over);
        }
        _onceCount = 0;
    }

    /// <summary>Draws what one camera sees now, in the middle of a tick.</summary>
    internal void Render(Camera camera, bool hasShadows)
    {
        PlaceShapes();
        var picture = Look(camera);
        if (hasShadows)
            picture.Casters = _casters;
        world.Platform.Graphics.Draw([picture]);
        _spare.Add(picture);
    }

    private void PlaceShapes()
    {
        // One try block serves all renderers. After an exception the loop goes on behind the one that threw it.
        for (var i = 0; i < _renderers.Count; i++)
        {
            Renderer? current = null;
            try
            {
                for (; i < _renderers.Count; i++)
                {
                    current = _renderers[i];
                    current.PlaceShapes();
                }
            }
            catch (Exception error)
            {
                world.Report(error, current);
            }
        }
    }

    private CameraPicture Look(Camera camera)
    {
        var picture = RentPicture();
        camera.Describe(picture, world.Clock.Frame);
        (picture.Time, picture.Globals) = (world.Clock.Time, _globals);
        // A picture for the window has shadows. A picture for a texture gets them from `Render`, if it needs any.
        if (camera.Target is null)
            picture.Casters = _casters;
        (picture.Level, picture.Ground, picture.GroundBefore, picture.GroundShare) = (camera.Look ?? Level, Ground, GroundBefore, GroundShare);
        if (camera.Look is null && LevelShare is var share and < 1)
            (picture.LevelBefore, picture.LevelShare) = (_levelBefore, share);
        picture.Wave = Wave;
        if (camera.Look is null)
        {
            foreach (var lamp in _lamps)
                picture.Lamps.Add(lamp.Describe(world.Clock.Frame));
            _lampOrder.Sort(picture.Lamps, camera.Transform);
        }
        Matrix4x4.Invert(picture.Now, out var view);
        var frustum = new Frustum(view * picture.Projection);
        foreach (var renderer in _renderers)
        {
            foreach (var shape in renderer.Shapes)
            {
                if ((camera.Layers & 1 << shape.Layer) == 0 || !frustum.Sees(shape.Bounds))
                    continue;
                renderer.IsSeen = true;
                Add(picture, shape);
            }
        }
        for (var i = 0; i < _onceCount; i++)
        {
            if ((camera.Layers & 1 << _once[i].Layer) != 0 && frustum.Sees(_once[i].Bounds))
                picture.Meshes.Add(_once[i]);
        }
        foreach (var canvas in Canvases)
        {
            if (canvas.IsInWorld && (canvas.Camera is null || canvas.Camera == camera) && (camera.Layers & 1 << canvas.Layer) != 0)
                picture.Canvases.Add(canvas);
        }
        return picture;
    }

    private static void Add(CameraPicture picture, DrawnItem shape)
    {
        if (shape is DrawnMesh mesh)
            picture.Meshes.Add(mesh);
        else if (shape is DrawnSheet sheet)
            picture.Sheets.Add(sheet);
        else if (shape is DrawnSwarm swarm)
            picture.Swarms.Add(swarm);
        else if (shape is DrawnRibbon ribbon)
            picture.Ribbons.Add(ribbon);
    }

    private CameraPicture RentPicture()
    {
        var picture = _spare.Count > 0 ? _spare[^1] : new CameraPicture();
        if (_spare.Count > 0)
            _spare.RemoveAt(_spare.Count - 1);
        picture.Reset();
        return picture;
    }

    /// <summary>Cameras of the same order keep their places. The sorting is quick, as there are few cameras and they are mostly in order already.</summary>
    private void SortCameras()
    {
        for (var i = 1; i < _cameras.Count; i++)
        {
            for (var j = i; j > 0 && _cameras[j].Order < _cameras[j - 1].Order; j--)
                (_cameras[j], _cameras[j - 1]) = (_cameras[j - 1], _cameras[j]);
        }
    }
}
